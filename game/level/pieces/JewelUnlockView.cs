using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>The six pieces of a pack on a line, which is green while the pack is chosen. A locked one shows its price, and nothing but that buys it.</summary>
public sealed class JewelUnlockView : Part
{
    private const float Step = 98;

    private readonly PushButton line;
    private readonly Tick selectedImage = new("Selected", Pinned(Alignment.MiddleRight, -48, 4, 92, 92));
    private readonly PushButton unlockButton;

    public JewelUnlockView(JewelPack pack) : base(pack.Id, At(0, 0, 848, 166))
    {
        unlockButton =
            new("Unlock", ButtonLook.Small(Tint.Orange), Pinned(Alignment.MiddleRight, -18, -2, 222, 104))
            {
                Text = $"{pack.UnlockGemCost}",
                Icon = "icons/gem",
            };
        line = new("Line", ButtonLook.Choice(isChosen: false), new RectTransform().Fill()) { Sound = "select" };
        foreach (var (i, picture) in pack.Pictures.Index()) line.Add(new Icon("Piece", picture, Pinned(Alignment.MiddleLeft, 16 + i * Step, -4, 102, 102)));
        Item.Add(line);
        Item.Add(selectedImage);
        Item.Add(unlockButton);
    }

    public Handlers Clicked => line.Clicked;
    public Handlers UnlockEvent => unlockButton.Clicked;

    public void SetSelected(bool isSelected)
    {
        selectedImage.Item.Active = isSelected;
        line.Look = ButtonLook.Choice(isSelected);
    }

    public void SetUnlocked(bool isUnlocked) => (line.CanBeUsed, unlockButton.Item.Active) = (isUnlocked, !isUnlocked);
}
