namespace Velvet.Activities;

/// <summary>The list of prizes. It slides in from above the screen, and has to be closed before the machine can be left.</summary>
public sealed class PopupPayTable : Component
{
    private const float Hidden = 1900, SlideTime = 0.3f;

    [Fresh] public PopupSlotsMachine? popup { get; set; }

    /// <summary>Darkens the machine behind it.</summary>
    public required FadeGroup Veil { get; init; }
    public required RectTransform Place { get; init; }

    public void Show() => Slide(isOpen: true);
    public void Close() => Slide(isOpen: false);

    public void Hide()
    {
        Place.AnchoredPosition = new(0, Hidden);
        Owner.Active = Veil.Owner.Active = false;
    }

    private void Slide(bool isOpen)
    {
        if (popup?.OnShowPaytable(isOpen) is not true) return;
        Tween.KillOf(Place);
        Tween.KillOf(Veil);
        Owner.Active = Veil.Owner.Active = true;
        Veil.Alpha = isOpen ? 0 : 1;
        Tween.Fade(Veil, isOpen ? 1 : 0, SlideTime);
        var slide = Tween.MoveAnchoredY(Place, isOpen ? 0 : Hidden, SlideTime).Ease(isOpen ? Ease.OutBack : Ease.InQuad);
        if (!isOpen) slide.Then(Hide);
    }
}
