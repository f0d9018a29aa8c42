using Velvet.Skeletons;

namespace Velvet.Ui;

/// <summary>Somebody of the story with a piece of advice.</summary>
/// <param name="Person">Who says it.</param>
/// <param name="Key">The key of the words.</param>
internal sealed record LoadingTip([Names<SkeletonDataAsset>("Characters/")] string Person, [NamesText] string Key)
{
    /// <summary>They take turns.</summary>
    public static readonly LoadingTip[] All =
    [
        new("Tilda", "c1c1-tip-1"),
        new("Blanche", "c1c2-tip-3"),
        new("Pia", "c1c1-tip-2"),
        new("Button", "c2c3-tip-3"),
        new("Tilda", "c1c2-tip-1"),
        new("Kaya", "c1c2-tip-2"),
        new("Pia", "c1c3-tip-1"),
        new("Leon", "c1c4-tip-2"),
        new("Tilda", "c1c3-tip-2"),
        new("Kaya", "c2c3-tip-2"),
        new("Blanche", "c1c1-tip-3"),
        new("Pia", "c1c4-tip-1"),
        new("Leon", "c2c1-tip-1"),
        new("Tilda", "c1c4-tip-3"),
        new("Button", "c1c3-tip-3"),
        new("Kaya", "c2c1-tip-2"),
        new("Pia", "c2c2-tip-2"),
        new("Blanche", "c2c3-tip-1"),
        new("Leon", "c2c1-tip-3"),
    ];
}
