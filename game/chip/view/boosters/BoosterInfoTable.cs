using Velvet.ChipCore;

namespace Match3;

/// <summary>The boosters of the tray, in their places: those that are kept in stock by their type, and then the shuffle.</summary>
public static class BoosterInfoTable
{
    public static BoosterInfo[] data { get; } =
    [
        new("icons/hammer", "gameProp.name.Spoon", "gameProp.des.Spoon", 60),
        new("chip/candy-pack", "chip.pack.name", "chip.pack.about", 100),
        new("icons/rocket", "startProp.name.Stripe", "startProp.des.Stripe", 60),
        new("chip/shuffle", "chip.shuffle.name", "chip.shuffle.about", BoosterShuffle.Price),
    ];

    public static BoosterInfo Find(BoosterType type) => data[(int)type];
}
