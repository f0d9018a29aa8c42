/*
 * Shows a caption, an icon and a switch on a tile whose pictures follow the state. A change by the
 * player and a change by code both end in Show, which swaps the pictures; only the player's change
 * also reaches the handlers in Changed.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>A tile with a switch, which is warm while it is on.</summary>
public sealed class SwitchTile : Part
{
    private readonly Image tile = new() { TakesTouches = false };
    private readonly Icon icon;
    private readonly Switch toggle = new("Switch", Pinned(Alignment.MiddleRight, -30, 6, 0, 0));
    [Names<Sprite>] private readonly string onIcon;
    [Names<Sprite>] private readonly string offIcon;

    public SwitchTile(string name, [Names<Sprite>] string onIcon, [Names<Sprite>] string offIcon, TextKey key) : base(name, At(0, 0, 412, 232))
    {
        (this.onIcon, this.offIcon) = (onIcon, offIcon);
        Add(tile);
        Add(icon = new("Icon", onIcon, Pinned(Alignment.UpperLeft, 40, -28, 110, 110)));
        Add(new Caption(
            "Name", TextLook.Heading with { Color = Palette.Plum, Size = 44 }, Pinned(Alignment.LowerLeft, 34, 26, 240, 60), align: Alignment.MiddleLeft)
        {
            Key = key,
        });
        toggle.Rect.LocalScale = new(1.2f, 1.2f, 1);
        Add(toggle);
        // The tile listens in the same list that Changed gives out, so emptying that list from
        // outside would stop the repainting too.
        toggle.Changed.Add(Show);
        // Sets the first pictures, and has to come after the icon is made, since Show writes to
        // it.
        Show(false);
    }

    /// <summary>Called when the player has switched it.</summary>
    public Handlers<bool> Changed => toggle.Changed;

    public bool IsOn
    {
        set
        {
            // The switch is set without calling its handlers, so Show must be called by hand here.
            toggle.Toggle.SetSilently(value);
            Show(value);
        }
    }

    private void Show(bool isOn)
    {
        tile.Sprite = Resources.Picture(isOn ? "kit/door-yellow" : "kit/door-lilac");
        icon.Image.Sprite = Resources.Picture(isOn ? onIcon : offIcon);
    }
}
