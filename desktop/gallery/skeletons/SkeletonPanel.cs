/*
 * Builds the controls over the skeleton stage and keeps them in step with it. The first frame
 * shows the first skeleton through Turn, and the arrow buttons call Turn again. Turn hands the
 * asset to the stage, then fills the two choice lists from the data of the skeleton it now shows.
 * Choices, sliders and switches write straight to the stage, which has to be set before OnCreate
 * builds them. Apart from that, OnAfterFrame counts the skeleton animations of the world and shows
 * how many are enabled.
 */
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>The controls of the skeleton stage.</summary>
internal sealed class SkeletonPanel : Component
{
    /// <summary>How far the camera moves to look away.</summary>
    public const float Away = 10.8f;

    /// <summary>
    /// The speed at the full share of the slider: a share of 0.5 stands for 1, a share of 0.75 for
    /// 1.5.
    /// </summary>
    private const float MostSpeed = 2;
    private const float Large = 1.17f;

    /// <summary>
    /// The first entry is the white that the stage starts with, so the first press of the Tint
    /// button goes on to the second entry and the fourth press is back at white.
    /// </summary>
    private static readonly Color[] Tints = [Color.White, Color.Hex("FF9AC4"), Color.Hex("9AD8FF"), Color.Hex("FFFFFF80")];

    private readonly Ribbon title = new("Title", Pinned(Alignment.UpperCenter, 0, 0, 700, Ribbon.Height));
    private readonly Caption count = new("Text", TextLook.WhiteNumber, new RectTransform().Fill(70, 0, 20, 0));
    private readonly Choices animations = new("Animations", Pinned(Alignment.UpperCenter, 0, -26, 940, 124)) { Scale = Large };

    /// <summary>Looks such as "hair-long" and "hair-short" dress the same part; one of each makes a whole figure.</summary>
    private readonly Choices skins = new("Skins", Pinned(Alignment.UpperCenter, 0, -150, 940, 124))
    {
        Scale = Large,
        CanBeNone = true,
        GroupOf = static name => name.Contains('-') ? name.Split('-')[0] : "",
    };

    /// <summary>
    /// False sorts before true, so names that start with "tests" come last. The sort is stable and
    /// leaves both groups in the order in which they were loaded.
    /// </summary>
    private readonly List<SkeletonDataAsset> assets =
    [
        .. Resources.LoadAll<SkeletonDataAsset>("").OrderBy(static asset => asset.Name.StartsWith("tests", StringComparison.Ordinal)),
    ];
    private int shown;
    /// <summary>
    /// Grows with each press of the Tint button; its remainder by the number of tints picks the
    /// colour.
    /// </summary>
    private int tint;
    /// <summary>
    /// The pair that the text was last made from. It starts at (0, 0), so the text is first written
    /// when an animation is found.
    /// </summary>
    private (int, int) counted;

    public required SkeletonStage Stage { get; init; }
    public required Transform Camera { get; init; }

    protected override void OnCreate()
    {
        animations.Changed.Add(Stage.Play);
        // The name that changed is ignored: several looks can be chosen together, so the stage
        // gets the whole choice each time.
        skins.Changed.Add(_ => Stage.Wear(skins.Chosen));
        Owner.Add(Head());
        Owner.Add(Card());
    }

    /// <summary>
    /// Show ends by applying the settings, which needs the mask that the stage makes in its
    /// OnCreate, so the stage has to be created before this runs.
    /// </summary>
    protected override void OnFirstFrame() => Turn(0);

    protected override void OnAfterFrame()
    {
        var (running, all) = (0, 0);
        foreach (var skeleton in World.All<MySkeletonAnimation>())
        {
            all++;
            if (skeleton.Enabled) running++;
        }
        // The text is made anew only when one of the two numbers has changed. With 20 of 28
        // enabled it reads "20 awake, 8 asleep".
        if (counted == (running, all)) return;
        counted = (running, all);
        count.Label.Text = $"{running} awake, {all - running} asleep";
    }

    private void Turn(int way)
    {
        // Adding the count keeps the sum from going below zero on the way back: with 5 assets, 0 -
        // 1 + 5 gives 4, the last one, and 4 + 1 + 5 gives 0 again. The list must not be empty.
        shown = (shown + way + assets.Count) % assets.Count;
        var asset = assets[shown];
        title.Label.Text = asset.Name.Split('/')[^1];
        Stage.Show(asset);
        if (Stage.Shown!.skeleton?.data is not { } data) return;
        skins.Fill([.. data.skins.Select(static skin => skin.Name).Where(static name => name != "default")]);
        animations.Fill([.. data.animations.Select(static animation => animation.Name)]);
    }

    private SceneObject Head() => new("Head", Pinned(Alignment.UpperCenter, 0, -36, 1000, 260))
    {
        title,
        new PushButton("Back", ButtonLook.Round(Tint.Cream), Pinned(Alignment.UpperLeft, 10, -20, 110, 110))
        {
            Icon = "kit/glyph-left",
            Clicked = { () => Turn(-1) },
        },
        new PushButton("Next", ButtonLook.Round(Tint.Cream), Pinned(Alignment.UpperRight, -10, -20, 110, 110))
        {
            Icon = "kit/glyph-right",
            Clicked = { () => Turn(1) },
        },
        new Panel("Count", "kit/pill", Pinned(Alignment.LowerCenter, 0, 0, 560, 84))
        {
            count,
            new SceneObject("Star", new RectTransform { Anchor = new(0, 0.5f), AnchoredPosition = new(44, 6), LocalScale = new(0.5f, 0.5f, 1) })
            {
                new MySkeletonGraphic
                {
                    skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Effects/Skel/Star"),
                    startingAnimation = "turn",
                    startingLoop = true,
                    TakesTouches = false,
                },
            },
        },
    };

    /// <summary>
    /// Both sliders take their start from the stage. The speed is divided by MostSpeed on the way
    /// in and multiplied on the way out, while the fade uses its share as seconds without change.
    /// </summary>
    private SceneObject Card() => new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 36, 1000, 690))
    {
        animations,
        skins,
        new Caption("Speed", TextLook.Words, Pinned(Alignment.UpperLeft, 60, -300, 180, 64), "Speed", Alignment.MiddleLeft),
        new SliderBar("Speed", Pinned(Alignment.UpperRight, -60, -314, 670, 36), Stage.Speed / MostSpeed)
        {
            Changed = { share => Stage.Speed = share * MostSpeed },
        },
        new Caption("Fade", TextLook.Words, Pinned(Alignment.UpperLeft, 60, -375, 180, 64), "Fade", Alignment.MiddleLeft),
        new SliderBar("Fade", Pinned(Alignment.UpperRight, -60, -389, 670, 36), Stage.Fade) { Changed = { share => Stage.Fade = share } },
        new SceneObject("Switches", Pinned(Alignment.LowerCenter, 0, 30, 940, 190))
        {
            new Row { Spacing = 40 },
            Switch("Mirror", "icons/mirror", on => Stage.IsMirrored = on),
            new NamedButton("Tint") { Button = { Icon = "icons/palette", Clicked = { () => Stage.Tint = Tints[++tint % Tints.Length] } } },
            Switch("Mask", "icons/heart", on => Stage.IsMasked = on),
            Switch("Glow", "icons/sparkles", on => Stage.Glows = on),
            Switch("Look away", "icons/camera", on => Tween.MoveX(Camera, on ? Away : 0, 0.7f).Ease(Ease.InOutQuad)),
        },
    };

    /// <summary>
    /// The assignment inside the call flips IsOn and yields the new state, so the button and what
    /// it changes get the same value.
    /// </summary>
    private static NamedButton Switch(string name, string picture, Action<bool> change)
    {
        var part = new NamedButton(name) { Button = { Icon = picture } };
        part.Button.Clicked.Add(() => change(part.IsOn = !part.IsOn));
        return part;
    }
}
