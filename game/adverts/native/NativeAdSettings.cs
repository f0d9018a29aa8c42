/*
 * Builds the cards for native adverts in code and registers them as templates, along with a
 * placeholder. Register runs when the module loads and ties each builder to a path; GetPrefab and
 * placeholderUI later ask Resources for the same paths. BuildBig and BuildSmall give the
 * proportions, and Build makes the parts and hands them to a NativeAdUI, through which Fill later
 * writes the advert in. A new size needs an enum value, a builder and a line in Register.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Adverts;

/// <summary>The cards of adverts that the game draws itself, and what stands in their place until one has come.</summary>
public static class NativeAdSettings
{
    /// <summary>
    /// Names are joined on without a slash: the big card is kept under "Adverts/NativeBig".
    /// Registering and loading have to build the path alike.
    /// </summary>
    private const string Folder = "Adverts/Native";
    private const int Stars = 5;

    [ModuleInitializer]
    internal static void Register()
    {
        Templates.Register(Folder + NativeAdUIType.Big, BuildBig);
        Templates.Register(Folder + NativeAdUIType.Small, BuildSmall);
        Templates.Register(Folder + "Placeholder", static () => new Panel("Placeholder", "kit/row", new RectTransform().Fill())
        {
            new Icon("Picture", "icons/newspaper", At(0, 0, 120, 120)) { new Turning() },
        });
    }

    /// <summary>None for a size that nobody has drawn.</summary>
    public static SceneObject? GetPrefab(NativeAdUIType type) => Resources.Load<SceneObject>(Folder + type);
    public static SceneObject? placeholderUI => Resources.Load<SceneObject>(Folder + "Placeholder");

    /// <summary>
    /// Edges are shares of the card: the icon runs from 0.05 to 0.25, a fifth of the width. Icon,
    /// texts and button all end at 0.33 or lower, below the picture frame, which Build starts at
    /// 0.35.
    /// </summary>
    private static SceneObject BuildBig() => Build(
        "Big",
        new Icon("Image", "places/flat", new()),
        icon: new(0.05f, 0.05f, 0.25f, 0.31f),
        headline: new(0.28f, 0.2f, 0.66f, 0.33f),
        words: new(0.28f, 0.06f, 0.66f, 0.2f),
        advertiser: new(0.67f, 0.21f, 0.96f, 0.31f),
        button: new(0.67f, 0.05f, 0.96f, 0.19f));

    /// <summary>There is no room for a picture but behind the icon.</summary>
    private static SceneObject BuildSmall() => Build(
        "Small",
        null,
        icon: new(0.03f, 0.12f, 0.23f, 0.88f),
        headline: new(0.25f, 0.5f, 0.7f, 0.92f),
        words: new(0.25f, 0.08f, 0.7f, 0.5f),
        advertiser: new(0.71f, 0.54f, 0.97f, 0.74f),
        button: new(0.71f, 0.08f, 0.97f, 0.53f));

    /// <summary>Words and rating stand in the same place: an advert has one of them.</summary>
    private static SceneObject Build(string name, Icon? image, Vector4 icon, Vector4 headline, Vector4 words, Vector4 advertiser, Vector4 button)
    {
        var logo = new Icon("Icon", "icons/star-eyes", Share(icon));
        var title = new Caption("Headline", TextLook.Heading, Share(headline), align: Alignment.MiddleLeft);
        var body = new Caption("Body", TextLook.Words, Share(words), align: Alignment.MiddleLeft);
        var seller = new Caption("Advertiser", TextLook.Words with { Size = 28 }, Share(advertiser));
        var rating = new SceneObject("Rating", Share(words)) { new Row { Spacing = 6, Align = Alignment.MiddleLeft } };
        var stars = new List<Image>();
        // LoadStarRating fills by index, so the order of this list matters: a rating of 3.5 fills
        // three stars, half of the fourth and none of the fifth.
        for (var i = 0; i < Stars; i++)
        {
            var star = new Icon("Star", "icons/star", At(0, 0, 44, 44));
            stars.Add(star.Image);
            rating.Add(star);
        }
        var action = new PushButton("Action", ButtonLook.Small(Tint.Green), Share(button)) { Text = " " };
        var choices = new Icon("Choices", "kit/advert", Pinned(Alignment.UpperLeft, 18, -14, 56, 56));
        var soft = new SoftPicture("Soft", new RectTransform().Fill());
        var card = new Panel("Native " + name, "kit/card", new RectTransform().Fill());
        // Without a picture the frame shrinks to the icon's place, and only the soft picture lies
        // in it.
        var frame = new Panel("Frame", "kit/frame-lilac", Share(image is null ? icon : new(0.04f, 0.35f, 0.96f, 0.96f))) { new Mask(), soft };
        // Added after the soft picture, so that it lies in front.
        if (image is not null) frame.Add(image);
        card.Add(frame);
        foreach (Part part in new Part[] { logo, title, body, seller, action, choices }) card.Add(part);
        card.Add(rating);
        // NativeAdUI gets no reference to this mark, so Fill leaves it on the card whatever the
        // advert lacks.
        card.Add(new Panel("Mark", "kit/tag", Pinned(Alignment.UpperRight, -20, 14, 230, 62))
        {
            new Caption("Text", TextLook.Words with { Color = Color.White, Size = 32 }, new RectTransform().Fill(12, 4, 12, 4)) { Key = "advert.mark" },
        });
        // On the small card adImage stays null; Fill passes over it and uses adImageBlur alone.
        card.Add(new NativeAdUI
        {
            adIcon = logo.Image,
            adChoices = choices.Image,
            adImage = image?.Image,
            adImageBlur = soft,
            adHeadline = title.Label,
            adBody = body.Label,
            adAdvertiser = seller.Label,
            adCallToAction = action.Label,
            actionButton = action,
            stars = stars,
            starObject = rating,
        });
        return card;
    }

    /// <summary>A part of the card: left, lower, right and upper edge.</summary>
    private static RectTransform Share(Vector4 edges) =>
        new() { AnchorMin = new(edges.X, edges.Y), AnchorMax = new(edges.Z, edges.W), SizeDelta = Vector2.Zero };
}
