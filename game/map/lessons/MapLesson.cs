using Velvet.People;
using Velvet.Tutorials;
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>What is said on the map about something that is there for the first time. Tilda says it, and a hand points.</summary>
/// <param name="Number">By which the player's record knows it.</param>
internal sealed record MapLesson(int Number, string Name, [NamesText] string Text, TutorialManagerEventInfo Begin)
{
    /// <summary>Seconds until its target can be touched, and until a touch anywhere ends it: whoever taps on after a talk has to see it first.</summary>
    private const float Glance = 0.4f, Look = 1.2f;

    /// <summary>What is lifted over the veil, and what of it has to be touched. Without them a touch anywhere goes on.</summary>
    public string Target { get; init; } = "";
    public string Click { get; init; } = "";

    /// <summary>The thing of the map that can be held already while the lesson is shown.</summary>
    public string Holds { get; init; } = "";

    /// <summary>What the hand points at.</summary>
    public required string Points { get; init; }

    /// <summary>How high above the lower edge she talks.</summary>
    public float Height { get; init; } = 380;

    /// <summary>What has to be true of the player.</summary>
    public Func<UserModelCondition[]> Needs { get; init; } = static () => [];

    [Names<SceneObject>("Tutorials/")] public string Template => $"{Number}.{Name}";

    /// <summary>What it is about can still be seen.</summary>
    public Func<bool> MayStay { get; init; } = static () => MapScreen.Current is { IsAtRest: true };

    /// <summary>The player has done by another way what it teaches.</summary>
    public Func<bool> IsDone { get; init; } = static () => false;

    /// <summary>Everything that has to be found in the scene.</summary>
    public IEnumerable<string> Paths => new[] { Target, Click, Points }.Where(static path => path.Length > 0);

    public SceneObject NewTrigger()
    {
        var item = new SceneObject(Name)
        {
            new TutorialTrigger { triggerEventInfo = Begin, triggerTutorialName = Template },
            new UserModelConditionTutorialId { id = Number },
            new NoOtherLesson(),
        };
        foreach (var need in Needs()) item.Add(need);
        return item;
    }

    public SceneObject NewId() => new(Name)
    {
        new TutorialId { id = Number, completeEventInfo = new(TutorialManagerTiggerEventType.TutorialFinishd, Template) },
    };

    public SceneObject Build()
    {
        var talk = new SceneObject(Tutorial_N.DialogView, Pinned(Alignment.LowerCenter, 0, Height, 1000, 420))
        {
            new Jump(),
            new StoryPerson("Tilda", Pinned(Alignment.LowerLeft, 20, 162, 340, 380)),
            new Panel("Bubble", "kit/card", Pinned(Alignment.LowerCenter, 0, 0, 980, 214))
            {
                new Caption("Text", TextLook.Heading, new RectTransform().Fill(36, 36, 36, 62)) { Key = Text },
                new SpeakerTag { Key = "people.Tilda" },
            },
        };
        var lesson = new SceneObject(Template, new RectTransform().Fill())
        {
            new Image { Sprite = Resources.Picture("kit/pixel"), Color = Palette.Veil.WithA(0.45f) },
            new Tutorial_N { _targetPath = Target, _clickTargetPath = Click, _arrowPostionObjPath = Points, clickDelayTime = Click.Length > 0 ? Glance : Look },
            talk,
            new SceneObject(Tutorial_N.ArrowImage, At(0, 0, 0, 0)) { new PointingHand() },
        };
        // Where a touch anywhere goes on, her words show that it was felt.
        if (Click.Length == 0) lesson.Add(new TouchFeel { Target = talk.Transform });
        if (Holds.Length > 0) lesson.Add(new HoldThrough { Thing = Holds });
        return lesson;
    }
}
