using MySkel;
using Velvet.Skeletons;

namespace Velvet.People;

/// <summary>Wears several skins at once, and is as high as the place that it stands in. It stands on the same object as its skeleton, after it.</summary>
public sealed class DressedFigure : Component
{
    /// <summary>Feet lie over the legs as shoes do, and would lie over socks, which have feet of their own.</summary>
    private const string BareFeet = "shoes-bare", NoFeet = "shoes-none";

    /// <summary>Skins from below upwards: later ones cover earlier ones.</summary>
    public List<string> Clothes { get; } = [];

    /// <summary>The heroine comes in what she has on at home.</summary>
    public bool IsFromHome;

    /// <summary>Nerys comes in what she has on, also while the player dresses a friend of hers.</summary>
    public bool IsNerys;

    /// <summary>Takes off everything and puts these on, at once. "dress-slip+hair-long" is two of them.</summary>
    public void Wear(params IReadOnlyList<string> clothes)
    {
        if (Owner.Get<MySkeletonGraphic>()?.Skeleton is { } skeleton) Dress(skeleton, clothes);
    }

    /// <summary>Takes off all that a skeleton wears, and puts these clothes on it.</summary>
    public static void Dress(Skeleton skeleton, IReadOnlyList<string> clothes)
    {
        var outfit = new Skin("outfit");
        List<string> names = [.. clothes.SelectMany(static several => several.Split('+'))];
        var hasSocks = names.Exists(static name => name.StartsWith("socks-", StringComparison.Ordinal));
        foreach (var name in names)
            if (skeleton.data.FindSkin(hasSocks && name.StartsWith(BareFeet, StringComparison.Ordinal) ? NoFeet : name) is { } skin) outfit.AddSkin(skin);
            else Log.Warning($"Nothing to wear is called \"{name}\"");
        skeleton.SetSkin(outfit);
        skeleton.SetSlotsToSetupPose();
    }

    /// <summary>What the player has dressed the present heroine in.</summary>
    internal static Func<IReadOnlyList<string>> WornAtHome { private get; set; } = static () => [];

    /// <summary>What the player has dressed Nerys in.</summary>
    public static Func<IReadOnlyList<string>> WornByNerys { get; internal set; } = static () => [];

    protected override void OnCreate()
    {
        if (Owner.Get<MySkeletonGraphic>()?.SkeletonData is not { } data) return;
        var scale = ((RectTransform)Transform.Parent!).Height / data.height / 100;
        Transform.LocalScale = new(scale, scale, 1);
        if (IsFromHome) Wear(WornAtHome());
        else if (Clothes.Count > 0) Wear(Clothes);
        else if (IsNerys) Wear(WornByNerys());
    }
}
