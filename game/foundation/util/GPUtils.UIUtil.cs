namespace Velvet.Foundation;

public static partial class GPUtils
{
    /// <summary>Places rectangles of the UI inside others or on the screen.</summary>
    public sealed class UIUtil
    {
        /// <summary>Width and height in the world.</summary>
        public Vector2 GetWorldDimensions(RectTransform rect)
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            rect.GetWorldCorners(corners);
            return new(corners[2].X - corners[1].X, corners[1].Y - corners[0].Y);
        }

        /// <summary>Puts a rectangle at a point inside another one, in that one's units from its lower left corner.</summary>
        public void PositionRectInsideRect(RectTransform constrainRect, RectTransform rect, Vector2 screenSpacePosition)
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            constrainRect.GetWorldCorners(corners);
            rect.Position = new(
                corners[0].X + screenSpacePosition.X / constrainRect.Width * (corners[3].X - corners[0].X),
                corners[0].Y + screenSpacePosition.Y / constrainRect.Height * (corners[1].Y - corners[0].Y));
        }

        /// <summary>Moves a rectangle so that it stays within the measures of another one.</summary>
        public void RestrictRectTransform(RectTransform rectTrans, RectTransform constrainingRectTrans)
        {
            var (half, bounds, place) = (rectTrans.Size / 2, constrainingRectTrans.Rect, rectTrans.Position);
            rectTrans.Position = new(Within(place.X, bounds.X + half.X, bounds.Right - half.X), Within(place.Y, bounds.Y + half.Y, bounds.Top - half.Y));
        }

        /// <summary>Lets a rectangle take up as much of its parent as the view of a camera does.</summary>
        public void AnchorRectInsideScreen(RectTransform rectTrans, Camera camera)
        {
            var parent = (RectTransform)rectTrans.Parent!;
            var (whole, seen) = (GetWorldDimensions(parent), camera.ViewToWorld(Vector3.One) - camera.ViewToWorld(Vector3.Zero));
            (rectTrans.AnchorMin, rectTrans.AnchorMax) = (Vector2.Zero, new(seen.X / whole.X, seen.Y / whole.Y));
            rectTrans.AnchoredPosition = parent.AnchoredPosition;
            (rectTrans.OffsetMin, rectTrans.OffsetMax) = (Vector2.Zero, Vector2.Zero);
        }

        /// <summary>The lower end counts where the range is too small.</summary>
        private static float Within(float value, float low, float high) => value < low ? low : value > high ? high : value;
    }
}
