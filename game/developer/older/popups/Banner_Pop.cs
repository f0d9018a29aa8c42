namespace Velvet.Developer;

/// <summary>Slides the card of a popup out at the bottom, or back up.</summary>
public sealed class Banner_Pop : Component
{
    private const float Way = 1900, Time = 0.4f;

    private float height;

    public void MoveToBottom(Action? gone = null)
    {
        var way = Tween.MoveAnchoredY((RectTransform)Transform, height - Way, Time).Ease(Ease.InBack);
        if (gone is not null) way.Then(gone);
    }

    public void Popup_pop() => Tween.MoveAnchoredY((RectTransform)Transform, height, Time).Ease(Ease.OutBack);

    protected override void OnCreate() => height = ((RectTransform)Transform).AnchoredPosition.Y;
}
