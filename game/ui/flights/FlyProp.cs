using System.Runtime.CompilerServices;

namespace Velvet.Ui;

/// <summary>Knows which reward an icon stands for and how it flies to its counter: <c>icon.Fly(null, Close)</c>.</summary>
public class FlyProp : Component
{
    /// <summary>What has no counter shrinks away on its flight.</summary>
    private static readonly Vector2 Shrunk = new(0.1f, 0.1f);

    [Fresh]
    public SystemAwardItem? item;

    /// <summary>Which booster it is, if it is one that is chosen before a level.</summary>
    public StartPropType startPropType;

    /// <summary>Another curve than the usual one.</summary>
    [Names<SceneObject>("CurveTemplate/")]
    public string customCurve = "";

    /// <summary>The path of the effect that trails behind.</summary>
    [Names<SceneObject>]
    public string customParticle = "";

    /// <summary>Seconds; 0 takes those of the curve.</summary>
    public float customFlyTime;

    /// <summary>The size with which the icon lands on its counter.</summary>
    public Vector2 targetScale = Vector2.One;

    /// <summary>Shows how much gold is still to fly.</summary>
    public Label? labelCoinReward;

    [ModuleInitializer]
    internal static void Register() => Templates.Register("UIRewardAnimation/RewardItem", static () =>
        new SceneObject("RewardItem", RectTransform.At(0, 0, 130, 130))
        {
            new Image { KeepsAspect = true, TakesTouches = false },
            new FlyProp(),
            new SceneObject("Number", RectTransform.Pinned(Alignment.LowerCenter, 0, -34, 200, 60))
            {
                new Label { Font = Fonts.Title, Size = 44, OutlineColor = Color.Hex("6B2350"), OutlineWidth = 4 },
            },
        });

    /// <summary>Worked out for each flight, since the same icon may stand for something else the next time.</summary>
    internal Vector2 LandingScale => item?.type
        is SysteItemType.Energy or SysteItemType.UnlimitEnergy or SysteItemType.BeachActivityEnergy or SysteItemType.Diamond or SysteItemType.Star
            ? targetScale
            : Shrunk;

    /// <summary>Sends a copy of the icon to its counter.</summary>
    /// <param name="flyItemGenerateOver">Called when the last copy has left.</param>
    /// <param name="flyOver">Called when all have arrived.</param>
    /// <param name="particlePath">Another trail for this flight.</param>
    /// <param name="addDelayInfo">Lets the counter wait for the arrival.</param>
    public virtual void Fly(Action? flyItemGenerateOver = null, Action? flyOver = null, [Names<SceneObject>] string particlePath = "", bool addDelayInfo = true)
    {
        if (item is null) return;
        item = new(item);
        FlyPropsManager.current.Fly(this, flyItemGenerateOver, flyOver, particlePath, addDelayInfo);
    }

    protected override void OnCreate()
    {
        if (item is { type: SysteItemType.StartProp } && startPropType is not (StartPropType.None or StartPropType.Count)) item.subType = startPropType;
    }
}
