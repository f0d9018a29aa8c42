namespace Velvet.Adverts;

/// <summary>What all adverts share that the game draws itself.</summary>
public static class NativeAdUtility
{
    /// <summary>Lets a picture cover the whole area above it, which cuts off what reaches beyond.</summary>
    public static void SetSizeImage(RectTransform rectTransform, Sprite picture)
    {
        var (area, size) = (((RectTransform)rectTransform.Parent!).Size, picture.FullSize);
        rectTransform.Size = size * Math.Max(area.X / size.X, area.Y / size.Y);
    }

    /// <summary>Fills the stars up to a rating, the last one in part; without a rating they are not there.</summary>
    public static void LoadStarRating(IReadOnlyList<Image> stars, SceneObject? starObject, double value)
    {
        if (starObject != null) starObject.Active = value > 0;
        for (var i = 0; i < stars.Count; i++) stars[i].Fill = (float)Math.Clamp(value - i, 0, 1);
    }
}
