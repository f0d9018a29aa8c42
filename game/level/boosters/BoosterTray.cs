using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>What stands below every board: the shop, and the boosters to play with.</summary>
public sealed class BoosterTray : Part
{
    /// <summary>Between the middles of two cards, while there is room.</summary>
    public const float CardStep = 232;

    private const float RoomForCards = 832;

    /// <summary><paramref name="middle"/> is where the boosters stand, from the middle of the tray.</summary>
    public BoosterTray(string name, float middle, [Names<Sprite>] params (string Picture, string Name)[] boosters)
        : base(name, Pinned(Alignment.LowerCenter, 0, 58, 1040, 246))
    {
        Add(new Image { Sprite = Resources.Picture("kit/tray") });
        Add(Shop);
        var step = float.Min(CardStep, RoomForCards / boosters.Length);
        for (var i = 0; i < boosters.Length; i++)
        {
            Cards.Add(new(boosters[i].Name, boosters[i].Picture, At(middle + (i - (boosters.Length - 1) / 2f) * step, 45, step - 20, 236)));
            Add(Cards[i]);
        }
    }

    public PushButton Shop { get; } = new("Shop", ButtonLook.Small(Tint.Pink) with { IconShare = 0.7f }, Pinned(Alignment.MiddleLeft, 24, -8, 132, 126))
    {
        Icon = "icons/shopping-bags",
    };
    public List<BoosterCard> Cards { get; } = [];
}
