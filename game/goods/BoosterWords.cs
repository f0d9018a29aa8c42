using Match3;

namespace Velvet.GoodsCore;

/// <summary>A booster under all the names that it has: each board, the home map and the rewards have their own.</summary>
public sealed record BoosterWords
{
    private static readonly BoosterWords[] All =
    [
        new() { InLevel = BoosterType.Hammer, CashItem = CashItem.Hammer, Prop = PropsType.Spoon, Reward = RewardType.IngameBoosterHammer },
        new() { InLevel = BoosterType.Bomb, CashItem = CashItem.Bomb, Prop = PropsType.Cross, Reward = RewardType.IngameBoosterBomb },
        new() { InLevel = BoosterType.Lighting, CashItem = CashItem.Lightning, Prop = PropsType.ColorBomb, Reward = RewardType.IngameBoosterLighting },
        new() { HeadStart = HeadStartBoosterType.Move, Reward = RewardType.StartBoosterMove, EndlessReward = RewardType.StartBoosterMoveInfi },
        new()
        {
            HeadStart = HeadStartBoosterType.Rocket, StartProp = StartPropType.Stripe, AutoStartProp = AutoStartPropType.Line,
            Reward = RewardType.StartBoosterRocket, EndlessReward = RewardType.StartBoosterRocketInfi,
        },
        new()
        {
            HeadStart = HeadStartBoosterType.Bomb, StartProp = StartPropType.Square, AutoStartProp = AutoStartPropType.Square,
            Reward = RewardType.StartBoosterBomb, EndlessReward = RewardType.StartBoosterBombInfi,
        },
        new() { StartProp = StartPropType.ColorBomb, AutoStartProp = AutoStartPropType.ColorBomb },
    ];

    /// <summary>Used inside a level; the next two are its names on the boards of jellies and chips, and on that of the house.</summary>
    public BoosterType? InLevel { get; private init; }
    public CashItem CashItem { get; private init; } = CashItem.None;
    public PropsType Prop { get; private init; }

    /// <summary>Chosen before a level; the next two are its names on the house's board, where a lucky streak can bring it too.</summary>
    public HeadStartBoosterType? HeadStart { get; private init; }
    public StartPropType StartProp { get; private init; }
    public AutoStartPropType AutoStartProp { get; private init; }

    public RewardType? Reward { get; private init; }

    /// <summary>A time in which it costs nothing.</summary>
    public RewardType? EndlessReward { get; private init; }

    /// <summary>None for what is no booster.</summary>
    public static BoosterWords? Of(RewardType reward) => Array.Find(All, words => words.Reward == reward || words.EndlessReward == reward);
    public static BoosterWords? Of(PropsType prop) => prop == PropsType.None ? null : Array.Find(All, words => words.Prop == prop);
    public static BoosterWords? Of(StartPropType prop) => prop == StartPropType.None ? null : Array.Find(All, words => words.StartProp == prop);

    public static BoosterWords? Of(AutoStartPropType prop) => prop == default ? null : Array.Find(All, words => words.AutoStartProp == prop);

    public static BoosterWords? Of(BoosterType booster) => Array.Find(All, words => words.InLevel == booster);

    public static BoosterWords Of(HeadStartBoosterType booster) => Array.Find(All, words => words.HeadStart == booster)!;

    /// <summary>For those that lie on the tray.</summary>
    public static BoosterWords Of(CashItem booster) => Array.Find(All, words => words.CashItem == booster && booster != CashItem.None)
        ?? throw new ArgumentOutOfRangeException(nameof(booster), booster, "does not lie on the tray");
}
