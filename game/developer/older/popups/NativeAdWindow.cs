namespace Velvet.Developer;

/// <summary>A card for an advert that looks like a part of the game.</summary>
public sealed class NativeAdWindow : Component
{
    public required SceneObject Board { get; init; }
    public required Label Header { get; init; }
    public required Image Icon { get; init; }
    public required Label CallToAction { get; init; }
    public required Label Body { get; init; }
    public required Image AdChoice { get; init; }
    public required Label Advertiser { get; init; }

    /// <summary>Empty and hidden, until the next advert has come.</summary>
    public void CleanUP()
    {
        Header.Text = CallToAction.Text = Body.Text = "";
        Icon.Owner.Active = CallToAction.Owner.Active = Board.Active = false;
    }

    /// <summary>Shows a text that can be touched where it is written, and nowhere beside it.</summary>
    public static void SetTextToLabelWithCollider(Label target, string text)
    {
        target.Text = text;
        if (target.Get<BoxCollider>() is not { } collider) return;
        var free = (target.Rect.Width - target.PreferredWidth) / 2;
        collider.Size = target.PreferredSize;
        collider.Offset = new(target.Align switch { Alignment.MiddleRight => free, Alignment.MiddleLeft => -free, _ => 0 }, 0);
    }
}
