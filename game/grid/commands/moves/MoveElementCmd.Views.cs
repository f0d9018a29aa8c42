/*
 * Keeps the views of a moving piece and its cover in step with the move. TakeViews finds them at
 * the start and again when the element is replaced, Show places them, and Mask and Unmask enclose
 * the stretches outside the board. Either view may be null; the model then moves on without it.
 */
namespace Velvet.GridCore;

public sealed partial class MoveElementCmd
{
    /// <summary>In front of the pieces at rest, so that the mask of the board reaches it.</summary>
    private const float MaskedZ = -0.1f;

    private Element? elemView;
    private Obstacle? obstacleView;
    /// <summary>
    /// Holds a meaningful value only while isMasked is true.
    /// </summary>
    private float originalZ;
    private bool isMasked;

    private void TakeViews()
    {
        elemView = GridView?.GetElement(element);
        obstacleView = GridView?.GetObstacle(obstacle);
    }

    /// <summary>The piece has been replaced on its way.</summary>
    private void GoOnWith(ElementModel other)
    {
        // Mask state belongs to one view, so the old one is unmasked before the fields change and
        // the new one is masked afterwards, with its own Z saved.
        var wasMasked = isMasked;
        Unmask();
        element = other;
        TakeViews();
        if (wasMasked) Mask();
        Show(currViewPos);
    }

    private bool Turns(Vector2 lastDirection) =>
        ItemView.GetDirectionalName(lastDirection, false) != ItemView.GetDirectionalName(direction, false);

    private void ShowFalling()
    {
        if (elemView is not null && elemView.CanShowFallingOrDroppedAnim()) elemView.ShowFallingAnim(direction);
    }

    private void Show(Vector2 place)
    {
        currViewPos = place;
        Put(elemView, place);
        Put(obstacleView, place);
    }

    private static void Put(ItemView? view, Vector2 place)
    {
        // Z is left alone, so MaskedZ survives each step of a masked move.
        if (view is not null) view.Transform.LocalPosition = new(place.X, place.Y, view.Transform.LocalPosition.Z);
    }

    /// <summary>Outside of the board nothing is seen of a piece.</summary>
    private void Mask()
    {
        // A second call must not get through: it would save MaskedZ as originalZ, and Unmask could
        // not restore the real depth.
        if (elemView is null || isMasked) return;
        elemView.PrepareForMask();
        elemView.isGridMasked = true;
        originalZ = elemView.Transform.LocalPosition.Z;
        elemView.Transform.LocalPosition = elemView.Transform.LocalPosition.WithZ(MaskedZ);
        isMasked = true;
    }

    private void Unmask()
    {
        if (!isMasked) return;
        isMasked = false;
        elemView!.isGridMasked = false;
        elemView.Transform.LocalPosition = elemView.Transform.LocalPosition.WithZ(originalZ);
    }
}
