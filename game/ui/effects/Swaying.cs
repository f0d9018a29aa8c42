namespace Velvet.Ui;

/// <summary>Lets its object float up and down, tilting a little.</summary>
public sealed class Swaying : Component
{
    private Tween rising, tilting;

    /// <summary>How far it goes up.</summary>
    public float Rise { get; set; } = 16;

    /// <summary>Degrees to each side.</summary>
    public float Tilt { get; set; } = 3;

    /// <summary>Seconds from one end to the other.</summary>
    public float Time { get; set; } = 2;

    protected override void OnEnabled()
    {
        var place = (RectTransform)Transform;
        rising = Tween.MoveAnchoredY(place, place.AnchoredPosition.Y + Rise, Time).Ease(Ease.InOutSine).Loop(-1, backAndForth: true);
        place.LocalAngles = new(0, 0, -Tilt);
        tilting = Tween.RotateLocal(place, Tilt, Time * 1.3f).Ease(Ease.InOutSine).Loop(-1, backAndForth: true);
    }

    protected override void OnDisabled()
    {
        rising.Undo();
        tilting.Undo();
    }
}
