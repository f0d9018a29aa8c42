namespace Velvet.Adverts;

/// <summary>What all adverts share that the game draws itself.</summary>
public static class NativeAdUtility
{
    public static Vector2 GetSizeSprite(Sprite? picture) => picture?.FullSize ?? Vector2.Zero;

    /// <summary>Fits a whole picture inside the frame around it.</summary>
    public static void SetSizeImage(RectTransform rectTransform, Sprite picture)
    {
        var (frame, size) = (((RectTransform)rectTransform.Parent!).Size, GetSizeSprite(picture));
        rectTransform.Size = size * Math.Min(frame.X / size.X, frame.Y / size.Y);
    }

    /// <summary>Fills the stars up to a rating, the last one in part; without a rating they are not there.</summary>
    public static void LoadStarRating(IReadOnlyList<Image> stars, SceneObject? starObject, double value)
    {
        if (starObject != null) starObject.Active = value > 0;
        for (var i = 0; i < stars.Count; i++) stars[i].Fill = (float)Math.Clamp(value - i, 0, 1);
    }
}
