/*
 * Plays any chapter of the data table in any variant, for looking at it without having bought it.
 * Fill builds room, closing word and a list with one button for each chapter and variant. A button
 * calls InitData, which loads the chapter, stops the show that may be running, hides the list and
 * starts ChangeSkinCoroutine. That routine dresses the heroine step by step and brings the list
 * back at its end.
 */
using System.Collections;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>A chapter from its first look to its last, where it plays, without a player. Clothes come in one of their three variants.</summary>
public sealed class RevealController : Component
{
    private const float BeforeLook = 5, Applause = 5;

    /// <summary>
    /// Kept so that InitData can stop it; two routines at once would both dress the same heroine.
    /// </summary>
    private Routine? running;

    public required HomeRoom Room { get; init; }
    public required FXController fxController { get; init; }

    /// <summary>Shown when she wears everything.</summary>
    public required SceneObject effectFinish { get; init; }

    /// <summary>The buttons, hidden while something is shown.</summary>
    public required SceneObject controlPanel { get; init; }

    /// <summary>
    /// The home button is added to the stage and not to the list, so it stays there while a chapter
    /// is shown.
    /// </summary>
    internal static void BuildScene()
    {
        SceneSetup.AddCamera(new());
        var stage = new SceneObject("Stage", new RectTransform().Fill());
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera }).Add(stage);
        Fill(stage);
        stage.Add(new PushButton("Home", ButtonLook.Close, Pinned(Alignment.UpperRight, -30, -56, 110, 110))
        {
            Clicked = { static () => LoadSceneUtility.LoadScene(LoadSceneUtility.DressupScene) },
        });
    }

    /// <summary>Adds the preview with a button for each variant of each chapter.</summary>
    public static void Fill(SceneObject stage)
    {
        var (room, effects) = (new HomeRoom("Room"), new FXController());
        room.Add(new SceneObject("Sparkles", At(0, 0, 0, 0)) { effects });
        var finish = new SceneObject("Finish", new RectTransform().Fill())
        {
            new FinishWord("finish.word", Pinned(Alignment.LowerCenter, 0, 40, 1040, 300)).Item,
        };
        finish.Active = false;
        var panel = new ScrollList("Chapters", Pinned(Alignment.LowerCenter, 0, 130, 1070, 660), cell: new(330, 80), spacing: new(10, 8));
        stage.Add(room);
        stage.Add(finish);
        stage.Add(panel);
        // Has to exist before the buttons, whose clicks call it.
        var reveal = new RevealController { Room = room, fxController = effects, effectFinish = finish, controlPanel = panel.Item };
        stage.Add(reveal);
        // Without a data table there are simply no buttons.
        foreach (var character in CharacterDataTable.Instance?.data ?? [])
            foreach (var chapter in character.chapters)
                for (var set = 0; set < VariantData.Count; set++) reveal.AddButton(panel, character, chapter, set);
    }

    /// <summary>Shows a chapter; another one that is being shown gives way.</summary>
    public void InitData(CharacterData character, ChapterDataTable entry, int variantIndex)
    {
        // A chapter that cannot be loaded changes nothing: this comes before the stop, so a show
        // under way goes on.
        if (ChapterView.Load(entry) is not { } chapter) return;
        StopRoutine(running);
        // The word may still be up from the show that was stopped. It has to go off here, since
        // only switching it on again makes it swell anew.
        effectFinish.Active = false;
        controlPanel.Active = false;
        // Must come before Room.Show, which is given the chapter with its picture. An empty name
        // leaves the chapter's own.
        if (character.backgroundName.Length > 0) chapter.backgroundImage = Resources.Picture(character.backgroundName);
        Room.Show(chapter);
        running = StartRoutine(ChangeSkinCoroutine(chapter, variantIndex));
    }

    private IEnumerator ChangeSkinCoroutine(ChapterView chapter, int variantIndex)
    {
        var show = new DressingShow(Room.Heroine, fxController, chapter);
        show.Begin();
        yield return Wait.Seconds(BeforeLook);
        // Goes through all tasks of the chapter, not through what was bought, and wears the same
        // variant throughout. Unlike the show in the game it waits after each item, whatever PutOn
        // returns.
        foreach (var item in chapter.taskView)
        {
            show.PutOn(item.primary.id, variantIndex);
            yield return Wait.Seconds(DressingShow.Interval);
        }
        effectFinish.Active = true;
        yield return Wait.Seconds(Applause);
        effectFinish.Active = false;
        controlPanel.Active = true;
    }

    /// <summary>
    /// Being a parameter, set is a separate value for each button. A lambda written straight into
    /// the for loop would share one variable, and every button would ask for the number after the
    /// last variant. Variants count from 0 but are labelled from 1: "first-ball" with set 0 reads
    /// "first ball 1".
    /// </summary>
    private void AddButton(ScrollList panel, CharacterData character, ChapterDataTable chapter, int set) =>
        panel.Add(new PushButton($"{chapter.id}-{set + 1}", ButtonLook.Small((Tint)set), At(0, 0, 330, 80))
        {
            Text = $"{chapter.id.Replace('-', ' ')} {set + 1}",
            Clicked = { () => InitData(character, chapter, set) },
        });
}
