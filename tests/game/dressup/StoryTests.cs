/*
 * Runs stories as a player meets them and also tries their parts alone: dialogue, painting, thing
 * with answers, and the chapter data. Some tests load the whole story scene and touch it. Others
 * put one player on a bare stage from NewStage, set it active, call Initialize and count World
 * steps. The rest turn what the editor's builders hold into JSON, read it back and compare, or
 * check a chapter's record directly. The constructor loads texts, model and scenes before each
 * test.
 */
using Dressup;
using Story;
using Velvet.App;
using Velvet.Developer;
using Velvet.Extras;
using Velvet.Sessions;
using Velvet.Tests.App;

namespace Velvet.Tests.Dressing;

public sealed class StoryTests : SaveTest
{
    public StoryTests()
    {
        Texts.Load();
        Model.Instance.Load();
        GameScenes.Register();
        _ = new SceneObject { new LoadSceneManager() };
    }

    /// <summary>
    /// xUnit reads this before it makes the test object, so the table has to be there without the
    /// constructor's loading. Each chapter id of each character becomes a case of its own.
    /// </summary>
    public static TheoryData<string> Chapters =>
    [
        .. CharacterDataTable.Instance!.data.SelectMany(static character => character.chapters).Select(static chapter => chapter.id),
    ];

    /// <summary>By touches alone, with everybody who speaks in it.</summary>
    [Theory]
    [MemberData(nameof(Chapters))]
    public void EachStoryIsToldToItsEndAndLeadsHome(string chapter)
    {
        var record = PlayerData.current!.dressupData;
        while (record.GetChapterData()!.id != chapter) record.SetupNextStory();
        Scenes.Load(LoadSceneUtility.StoryScene);
        // There are at most 20000 steps with a touch in every tenth, which makes 2000 touches. A
        // story that gets stuck uses up its steps and then fails on the scene's name below.
        for (var i = 0; i < 20000 && LoadSceneUtility.CurrentSceneName != LoadSceneUtility.DressupScene; i++)
        {
            World.Step();
            if (i % 10 > 0) continue;
            World.First<StoryPlayer>()?.OnPress(new());
            // Where answers are on offer, the first one is taken.
            World.Find("Option 1")?.Get<Button>()?.Clicked.Call();
        }
        Assert.Equal(LoadSceneUtility.DressupScene, LoadSceneUtility.CurrentSceneName);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheBackKeyReadsOn()
    {
        Scenes.Load(LoadSceneUtility.StoryScene);
        Steps(300);
        // Each round notes the line on show before Escape is pressed, so three different texts
        // mean that the first two presses read on. The third press is judged by the scene alone,
        // which must still be the story.
        var read = new HashSet<string>();
        for (var i = 0; i < 3; i++)
        {
            read.Add(World.First<StoryLines>()!.Label.Text);
            Pointer.Push(new(InputKind.Key, Key: Key.Escape));
            Steps(120);
        }
        Assert.Equal((LoadSceneUtility.StoryScene, 3), (LoadSceneUtility.CurrentSceneName, read.Count));
    }

    [Fact]
    public void TwoTouchesThatHurryALineGiveNoAnswer()
    {
        Scenes.Load(LoadSceneUtility.StoryScene);
        // Each round waits 60 steps and touches once, until the first answer is there. The touch
        // that brings it out is the first of the two in the test's name.
        for (var i = 0; i < 100 && World.Find("Option 1") is null; i++)
        {
            Steps(60);
            Click();
        }
        // The second touch comes only about six steps later and must leave the answers standing.
        // After 80 more steps the same touch at the same place does answer, which shows that the
        // place was right and only the time too early.
        Steps(6);
        Click();
        Assert.NotNull(World.Find("Option 1"));
        Steps(80);
        Click();
        Steps(10);
        Assert.Null(World.Find("Option 1"));

        static void Click() => Tap(new(Screen.Width / 4, 146), steps: 2);
    }

    /// <summary>Touches are free again in the step in which everything has come to rest.</summary>
    [Theory]
    [InlineData(ConfigState.scale, 90, false)]
    [InlineData(ConfigState.move, 108, false)]
    [InlineData(ConfigState.zoom, 222, true)]
    [InlineData(ConfigState.shake, 66, false)]
    public void APaintingComesToLifeAndToRest(ConfigState way, int steps, bool holdsTouches)
    {
        const string Painting = "cutscenes/c1-three-summers";
        var stage = NewStage();
        var player = StoryManager.NewCutScene(stage);
        // One set of values serves all four ways: only a move starts from -28, and only a scale
        // ends at full size instead of zero.
        player.listCf1.Add(new()
        {
            id = Painting,
            state = way,
            character = Painting + "-2",
            vect0 = new(way is ConfigState.move ? -28 : 0, 0),
            vect1 = new(0.8f, 0.8f, 1),
            vect2 = way is ConfigState.scale ? Vector3.One : Vector3.Zero,
            effect = new("Effect", new RectTransform()),
        });
        player.Owner.Active = true;
        player.Initialize(new(new CutSceneData { items = [NewPainting(Painting), NewPainting("cutscenes/c1-dust")] }, bundle: null), configC1: true);
        // The waits are counted from the expected length. For a scale of 90 steps they are 48 and
        // 40, so the touch falls at step 88, two before the end. Four more steps lead to 92, two
        // after it. A change in an animation's length must be followed in the test's data.
        Steps(steps / 2 + 3);
        var midway = PlaceOf(stage);
        Steps(steps - steps / 2 - 5);
        player.OnPointerDown(new());
        // Only the zoom is expected to have CanTap still true after this touch.
        Assert.Equal(holdsTouches, player.contentText.CanTap);
        Steps(4);
        var atRest = PlaceOf(stage);
        Assert.NotEqual(midway, atRest);
        Assert.True(World.Find("Effect")!.Active);
        // Twenty steps more must change nothing, or the painting had not yet come to rest.
        Steps(20);
        Assert.Equal(atRest, PlaceOf(stage));
    }

    [Fact]
    public void AStoryCanBeLeftBeforeItBegins()
    {
        Scenes.Load(LoadSceneUtility.StoryScene);
        Steps(2);
        // No step runs between the skip and the check, so the scene has to change within the call
        // itself.
        StoryManager.Current!.OnClickSkip();
        Assert.Equal(LoadSceneUtility.DressupScene, LoadSceneUtility.CurrentSceneName);
    }

    /// <summary>What is put together in the editor is the same story after it was written and read.</summary>
    [Fact]
    public void AStoryOfTheEditorIsReadAsItWasMade()
    {
        // The builder holds a picture and enum values, while the data read back holds a path and
        // names. The character is parted at its last hyphen: "oma-pia-sad" becomes "oma-pia" with
        // the mood "sad".
        var talk = Again(new DialogData(new DialogBuilder
        {
            backgroundSprite = Resources.Picture("places/flat"),
            items = [new() { side = DialogSide.NewLeft, type = DialogType.Think, name = CharacterName.Ostrel, character = "oma-pia-sad", options = ["Tilda"] }],
        }));
        var line = new DialogView(talk, bundle: null).items[0];
        Assert.Equal(
            ("places/flat", DialogSide.NewLeft, DialogType.Think, "Ostrel", ("oma-pia", "sad"), "Tilda"),
            (talk.backgroundSprite, line.side, line.type, line.name, (line.character.Name, line.character.Mood), line.options[0]));
        // The builder is given a component of a loaded object. After the round trip the view must
        // find a component of the same type again from the written data alone.
        var thing = Again(new AnimateData(new AnimateBuilder
        {
            background = Resources.Picture("places/flat"),
            items = [new() { item = Resources.Load<SceneObject>("letter-parade")!.Get<AnimatorItemHandler>()! }],
        }));
        Assert.IsType<LetterParade>(new AnimateView(thing, bundle: null).items[0].item);

        // Goes through text and back, so anything that is not written is lost here and shows up in
        // the comparison.
        static T Again<T>(T data) where T : class => PlainJson.Read<T>(PlainJson.Write(data))!;
    }

    [Fact]
    public void AChapterOfTheEditorIsReadAsItWasMade()
    {
        var chapter = new ChapterDataBuilder();
        // ToData is called on the chapter's builder only, so it has to find the task on the child
        // object by itself.
        _ = new SceneObject("Chapter")
        {
            chapter,
            new SceneObject("Hat", new Transform { LocalPosition = new(0, 24.5f) })
            {
                new TaskDataBuilder
                {
                    primary = new() { taskId = "hat" },
                    taskIcon = Resources.Picture("icons/dress"),
                    taskType = TaskType.FX,
                    fxBuilder = new() { items = [new() { type = TaskFxType.WashHair, position = new Transform { LocalPosition = new(1, 2.5f) }, postSkin = "hat-crown" }] },
                },
            },
        };
        var view = new ChapterView();
        view.Deserialize(PlainJson.Read<ChapterData>(PlainJson.Write(new ChapterData { backgroundImage = "places/flat", taskData = chapter.ToData() }))!);
        var (hat, wash) = (view.taskView.Single(), view.taskView.Single().fx!.items.Single());
        // The wash keeps its own local position, 1 and 2.5; the 24.5 by which the hat is raised is
        // not added.
        Assert.Equal(("hat", "icons/dress", TaskFxType.WashHair, new(1, 2.5f), "hat-crown"), (hat.primary.id, hat.taskIcon!.Path, wash.type, wash.position, wash.postSkin));
    }

    /// <summary>A variant without one is shown by the heroine, who wears it.</summary>
    [Fact]
    public void AVariantCanHaveAPicture()
    {
        var chapter = new ChapterDataBuilder();
        _ = new SceneObject("Chapter")
        {
            chapter,
            new SceneObject("Hat") { new TaskDataBuilder { taskType = TaskType.Variant, variantBuilder = new() { image = [null, Resources.Picture("icons/dress"), null] } } },
        };
        var view = new ChapterView();
        view.Deserialize(PlainJson.Read<ChapterData>(PlainJson.Write(new ChapterData { backgroundImage = "places/flat", taskData = chapter.ToData() }))!);
        // Empty places stay in the list, so the picture remains that of the second variant.
        Assert.Equal([null, "icons/dress", null], view.taskView.Single().variant!.image.Select(static picture => picture?.Path));
    }

    [Fact]
    public void AChapterIsCompleteWithItsLastThing()
    {
        var chapter = new DressupChapterData { taskCount = 2 };
        // An index far beyond the two tasks counts as task 1 and leaves task 0 locked. Only when 0
        // is unlocked too is the chapter complete.
        chapter.UnlockTask(33);
        Assert.Equal((false, true, false), (chapter.IsTaskUnlocked(0), chapter.IsTaskUnlocked(1), chapter.IsAllTaskUnlocked()));
        chapter.UnlockTask(0);
        Assert.True(chapter.IsAllTaskUnlocked());
    }

    /// <summary>In one place there is never more than one to be seen. Somebody behind the scenes has a name and words alone.</summary>
    [Fact]
    public void WhoeverLeavesHasGoneBeforeTheNextOneComes()
    {
        var talk = StoryManager.NewDialogue(NewStage());
        string[] speakers = ["tilda-happy", "leon-sad", ""];
        talk.Owner.Active = true;
        // All three lines carry the same name, so the figures seen can be told apart only by their
        // avatars. The last has no avatar.
        var items = Array.ConvertAll(speakers, static who => new DialogItemData { characterAvatar = who, characterName = "Leon" });
        talk.Initialize(new(new DialogData { backgroundSprite = "places/flat", items = items }, bundle: null), configC1: false, configBgImg: false);
        var (place, arrived) = (talk.leftItem.characterImage, new HashSet<string>());
        for (var i = 0; i < 600 && talk.Owner.Active; i++)
        {
            World.Step();
            // A figure lowered by the full height of its place counts as gone; anything higher can
            // be seen.
            var seen = place.Children.Cast<RectTransform>().Where(person => person.AnchoredPosition.Y > -place.Height).ToList();
            Assert.InRange(seen.Count, 0, 1);
            // A speaker is noted only when the line can be tapped, and as an empty name if no
            // figure is there. The set thus shows that all three lines were reached.
            if (talk.leftItem is { CanTap: true, Owner.Active: true }) arrived.Add(seen.SingleOrDefault()?.Owner.Name ?? "");
            talk.OnPointerDown(new());
        }
        Assert.Equal(["", "Leon", "Tilda"], arrived.Order());
    }

    /// <summary>Whatever a file names that is not there: the story goes on, and answers can be given without a line before them.</summary>
    [Fact]
    public void StoriesGoOnWithoutWhatIsMissing()
    {
        // Both players share one counter, so it must stand at 1 after the talk and at 2 after the
        // thing.
        var (stage, ended) = (NewStage(), 0);
        var (talk, thing) = (StoryManager.NewDialogue(stage), StoryManager.NewAnimation(stage));
        talk.Callback = thing.Callback = () => ended++;
        talk.Owner.Active = true;
        talk.Initialize(
            new(new DialogData { backgroundSprite = "places/flat", items = [new() { characterAvatar = "nobody", options = ["Tilda", "Nerys"] }] }, bundle: null),
            configC1: false,
            configBgImg: false);
        Steps(90);
        World.Find("Option 2")!.Get<Button>()!.Clicked.Call();
        Steps(90);
        Assert.Equal(1, ended);
        thing.Owner.Active = true;
        thing.Initialize(new(new AnimateData { backgroundName = "places/flat", items = [new() { item = "nothing" }] }, bundle: null));
        // Nobody touches anything here: a thing that cannot be found has to end by itself within
        // 90 steps.
        Steps(90);
        Assert.Equal(2, ended);
    }

    [Fact]
    public void AnswersOfAThingComeOneAfterAnother()
    {
        var player = StoryManager.NewAnimation(NewStage());
        player.Owner.Active = true;
        player.Initialize(
            new(new AnimateData { backgroundName = "places/flat", items = [new() { item = "letter-parade", buttonContentId = ["Tilda", "Nerys", "Oma Pia"] }] }, bundle: null));
        var came = new List<float>();
        for (var i = 0; i < 900 && came.Count < 3; i++)
        {
            World.Step();
            // Only the next answer is looked for, one in each step. Answers that came together
            // would be noted a step apart and fail against the gaps of 0.7 and 1.4 after the
            // first.
            if (World.Find($"Option {came.Count + 1}") is { ActiveInScene: true }) came.Add(Clock.Now);
        }
        Assert.Equal([0.7f, 1.4f], came.Skip(1).Select(time => MathF.Round(time - came[0], 1)));
    }

    /// <summary>
    /// The stage is put below an object with a canvas before a player is made on it.
    /// </summary>
    private static StoryStage NewStage()
    {
        var stage = new StoryStage("Stage");
        new SceneObject("Screen", new RectTransform()) { new Canvas() }.Add(stage);
        return stage;
    }

    private static CutSceneItemData NewPainting(string picture) => new() { backgroundSprite = picture, contentId = ["c1-dust-1"] };

    /// <summary>Where picture and people are; that both come slowly nearer is left out.</summary>
    private static string PlaceOf(StoryStage stage)
    {
        // The people are found by their picture, so this fits only the painting named in the test
        // above. Scales are rounded, to two places for the picture and one for the people, which
        // keeps slow growth out of the comparison.
        var people = stage.Picture.LayerOf(Resources.Picture("cutscenes/c1-three-summers-2"));
        return $"{stage.Picture.Rect.AnchoredPosition} {stage.Picture.Rect.LocalScale.X:0.00} {people.AnchoredPosition} {people.LocalScale.X:0.0}";
    }
}
