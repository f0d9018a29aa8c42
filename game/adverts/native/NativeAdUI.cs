namespace Velvet.Adverts;

/// <summary>How large an advert is that the game draws itself.</summary>
public enum NativeAdUIType { Big, Small }

/// <summary>The card of an advert that the game draws itself. Whatever the advert lacks is not shown.</summary>
public sealed class NativeAdUI : Component
{
    public Image? adIcon { get; set; }
    public Image? adChoices { get; set; }
    public Image? adImage { get; set; }

    /// <summary>The picture out of focus, behind all that it leaves free.</summary>
    public SoftPicture? adImageBlur { get; set; }
    public Label? adHeadline { get; set; }
    public Label? adBody { get; set; }
    public Label? adCallToAction { get; set; }

    /// <summary>What is touched to follow the advert; the words stand on it.</summary>
    public SceneObject? actionButton { get; set; }
    public Label? adAdvertiser { get; set; }

    /// <summary>The rating, and what holds it.</summary>
    public List<Image> stars { get; init; } = [];
    public SceneObject? starObject { get; set; }

    /// <summary>An advert without an icon shows one of its pictures there.</summary>
    public void Fill(NativeContent content)
    {
        Show(adIcon, content.Icon ?? Any(content.Images));
        Show(adChoices, content.ChoicesLogo);
        var picture = Any(content.Images);
        Show(adImage, picture);
        if (adImage != null && picture is not null) NativeAdUtility.SetSizeImage(adImage.Rect, picture);
        if (adImageBlur is not null && picture is not null) adImageBlur.Show(picture, height: 0.5f, zoom: 1);
        Show(adHeadline, content.Headline);
        Show(adBody, content.Body);
        Show(adCallToAction, content.CallToAction);
        if (actionButton != null) actionButton.Active = content.CallToAction.Length > 0;
        Show(adAdvertiser, content.Advertiser);
        // It stands where the words would.
        NativeAdUtility.LoadStarRating(stars, starObject, content.Body.Length == 0 ? content.Stars : 0);
    }

    private static Sprite? Any(IReadOnlyList<Sprite> images) => images.Count == 0 ? null : images[RandomSource.Range(0, images.Count)];

    private static void Show(Image? place, Sprite? picture)
    {
        if (place == null) return;
        place.Owner.Active = picture is not null;
        place.Sprite = picture;
    }

    private static void Show(Label? place, string text)
    {
        if (place == null) return;
        place.Owner.Active = text.Length > 0;
        place.Text = text;
    }
}
