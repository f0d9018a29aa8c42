/*
 * Shows the picture picked by its def, and squashes then stretches the whole panel each time
 * ArvAnim is called.
 */
namespace Velvet.BoardCore;

/// <summary>Awaits food at the edge of a cell.</summary>
public sealed class FoodArvPanel : Panel
{
    public override void Init(Board board, PanelType type, int def, int val, string? addInfo)
    {
        base.Init(board, type, def, val, addInfo);
        SetSprite(def);
    }

    /// <summary>Swallows.</summary>
    public void ArvAnim()
    {
        Tween.ScaleY(Transform, 0.7f, 0.2f).Ease(Ease.OutQuart);
        Tween.ScaleX(Transform, 1.2f, 0.2f).Ease(Ease.OutQuart);
        // The stretch waits until 0.5 s, after the 0.2 s squash, and ends at 0.8 s, when the last
        // tween brings both axes back to 1.
        Tween.ScaleY(Transform, 1.1f, 0.3f).Ease(Ease.OutQuart).Delay(0.5f);
        Tween.ScaleX(Transform, 0.9f, 0.3f).Ease(Ease.OutQuart).Delay(0.5f);
        Tween.Scale(Transform, 1, 0.1f).Ease(Ease.Linear).Delay(0.8f);
    }
}
