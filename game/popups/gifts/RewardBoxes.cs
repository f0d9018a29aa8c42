/*
 * Registers one template for each entry of the table as the module starts, and builds a box from
 * that entry when its path is asked for. Whether a box flies is stored only as the presence of a
 * CurveTemplate, which RewardBoxConfig.curve looks up and OpenGiftView goes by.
 */
using System.Runtime.CompilerServices;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

/// <summary>The gift boxes of the home map ("RewardBox/…"), one paper for each occasion.</summary>
internal static class RewardBoxes
{
    /// <summary>The picture of the closed box stands for the usual paper only.</summary>
    private const string Usual = "bao_1";

    /// <summary>
    /// Name ends the template's path and Paper names a skin of the GiftBox skeleton, so a new entry
    /// needs a skin of that name.
    /// </summary>
    private static readonly (string Name, string Paper, RewardBoxSourceType Source, bool Flies)[] All =
    [
        ("Gift", Usual, RewardBoxSourceType.Gift, false),
        ("BonusGift", "bao_2", RewardBoxSourceType.BonusGift, true),
        ("DeepLink", "bao_3", RewardBoxSourceType.DeepLink, true),
        ("DailyBonus", "bao_4", RewardBoxSourceType.DailyBonus, false),
    ];

    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var (name, paper, source, flies) in All) Templates.Register("RewardBox/" + name, () => Build(name, paper, source, flies));
    }

    private static SceneObject Build(string name, string paper, RewardBoxSourceType source, bool flies)
    {
        // A mark without size that rewards pop out from. It is placed in the tree as well, so it
        // moves and grows with the box.
        var opening = At(0, 130, 0, 0);
        var box = new RewardBoxConfig
        {
            image = paper == Usual ? new Ui.Icon("Closed", "icons/gift", At(0, 102, 262, 262)).Item : null,
            anim = new() { skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Effects/Skel/GiftBox"), initialSkinName = paper, TakesTouches = false },
            rewardItemMoveBeginPos = opening,
            sourceType = source,
        };
        var whole = new SceneObject(name, new RectTransform())
        {
            box,
            new SceneObject("Box", new RectTransform()) { box.anim },
            new SceneObject("Opening", opening),
        };
        if (box.image is { } closed) whole.Add(closed);
        // The box has to outlast its flight, since it is opened only after landing; hence no
        // autoDestroy.
        if (flies)
            whole.Add(new CurveTemplate
            {
                animX = Resources.Load<Curve>("smooth"),
                animY = Resources.Load<Curve>("hop-over"),
                info = { duration = 0.7f, autoDestroy = false },
            });
        return whole;
    }
}
