using MySkel;

namespace Velvet.GridCore;

/// <summary>
/// An animation that a piece plays: again and again or once, from its beginning or later, in the pose that it begins with or in the present one.
/// </summary>
public readonly record struct PieceMotion([Names<Animation>] string Name, bool Loops = false, float Start = 0, bool FromSetup = true);

/// <summary>What is seen where a piece was hit.</summary>
public readonly record struct PieceCrumbs([Names<SceneObject>] string Effect, float Seconds = 1, float Delay = 0);

/// <summary>
/// How a collected piece flies to its goal: after <see cref="Lead"/> seconds it shows itself for <see cref="Show"/> seconds,
/// playing one animation and then another, and then follows one of the effect controller's curves.
/// </summary>
public readonly record struct CollectFlight(
    int Curve, float Lead = 0, float Show = 0, [Names<Animation>] string Once = "", [Names<Animation>] string Loops = "");

/// <summary>How a kind of piece looks and moves: a row of <see cref="PieceLooks"/>.</summary>
public sealed record PieceLook(ElementType Type, [Names<SceneObject>] string Path = PieceLook.Shared)
{
    /// <summary>The skeleton that small pieces share.</summary>
    public const string Shared = "Level/Elements/SkelElements";

    /// <summary>The skin with which its skeleton is made, and how many lie ready.</summary>
    public string FirstSkin { get; init; } = "";
    public int Ready { get; init; }

    /// <summary>Its template is more than a skeleton: a row of <see cref="LivingTemplates"/>.</summary>
    public bool HasParts { get; init; }

    /// <summary>Such a template also brings a view of its own, and stands on the board by itself.</summary>
    public bool HasOwnView { get; init; }

    /// <summary>The end of the name of its template, for kinds whose variants have one each.</summary>
    public Func<int, string> PathEnd { get; init; } = static _ => "";

    /// <summary>Variants that look different, and whether each colour does.</summary>
    public int[] Variants { get; init; } = [0];
    public bool IsColored { get; init; }

    /// <summary>The mask of the board never covers it.</summary>
    public bool IsUnmasked { get; init; }

    /// <summary>Added to the depth of its cell.</summary>
    public float Depth { get; init; }

    /// <summary>The beginning of its animations' names, for pieces that share a skeleton with others.</summary>
    public string Prefix { get; init; } = "";

    /// <summary>Falls in the way of all pieces, whatever its prefix.</summary>
    public bool FallsPlainly { get; init; }

    /// <summary>Goes on resting when a click or a landing is over.</summary>
    public bool RestsAfterClick { get; init; }
    public bool RestsAfterDrop { get; init; }

    /// <summary>The skin of its present state; none leaves it as it is.</summary>
    public Func<Element, string?> Skin { get; init; } = static _ => null;

    public Func<Element, PieceMotion?> Still { get; init; } = static _ => new("still");
    public Func<Element, PieceMotion?> Click { get; init; } = static _ => null;

    /// <summary>Plays how it bears a hit, and answers how long that takes.</summary>
    public Func<Element, float> Hit { get; init; } = static _ => 0;

    /// <summary>The animation with which it goes.</summary>
    public Func<Element, string> Farewell { get; init; } = static _ => "eliminate";

    /// <summary>It sways when a blast passes it.</summary>
    public bool Sways { get; init; }

    public Func<ElementModel, PieceCrumbs?> Crumbs { get; init; } = static _ => null;

    /// <summary>Heard with the crumbs.</summary>
    public Action<SoundManager_N, ElementModel>? Sound { get; init; }

    /// <summary>Heard in place of the first match of a round when that begins with it.</summary>
    public Action<SoundManager_N>? MatchSound { get; init; }

    /// <summary>Heard when it is touched.</summary>
    [Names<SoundClip>]
    public string TapSound { get; init; } = "";

    /// <summary>Shows that a piece which counts hits has counted one, and that it gives out what it has made.</summary>
    public Action<Element>? Count { get; init; }
    public Action<Element>? GiveOut { get; init; }

    /// <summary>What flies from it to the cells that get something.</summary>
    [Names<SceneObject>]
    public string Thrown { get; init; } = "";

    /// <summary>
    /// What flies to a goal in its place: made for the goal, and after the piece that went where these differ. Without it the goal's picture flies.
    /// </summary>
    public Func<TargetModel, ElementModel?, ElementModel>? Copy { get; init; }

    /// <summary>It flies to a goal itself: a copy would lack the number or the colours that it has got.</summary>
    public bool FliesItself { get; init; }

    public CollectFlight Flight { get; init; }

    /// <summary>Shown at its cell when it is collected, and behind it on its way.</summary>
    [Names<SceneObject>]
    public string CollectEffect { get; init; } = "";

    [Names<SceneObject>]
    public string FlyEffect { get; init; } = "";
}
