/*
 * Holds the pictures and texts of the game's own advert and turns them into the NativeContent that
 * a card is filled with. Instance loads the asset on first use and keeps it until the world is
 * reset; Content then looks up each path and key.
 */
namespace Velvet.Adverts;

/// <summary>The game's own advert: paths of pictures and keys of texts.</summary>
public sealed class MockUpNativeAd
{
    [Names<Sprite>] public string icon = "";
    [Names<Sprite>] public string adChoicesLogo = "";
    [Names<Sprite>] public string[] images = [];
    [NamesText] public string headline = "";
    [NamesText] public string cta = "";
    [NamesText] public string advertiser = "";
    [NamesText] public string body = "";

    /// <summary>Without one there is nothing to show.</summary>
    public bool HasPicture => Find(icon) is not null || Pictures.Count > 0;

    /// <summary>
    /// Built anew at each read, lookups included.
    /// </summary>
    public NativeContent Content => new()
    {
        Icon = Find(icon),
        ChoicesLogo = Find(adChoicesLogo),
        Images = Pictures,
        Headline = Text(headline),
        CallToAction = Text(cta),
        Advertiser = Text(advertiser),
        Body = Text(body),
    };

    /// <summary>
    /// Empty paths and those that find no sprite drop out: three paths, one of them empty, give at
    /// most two pictures.
    /// </summary>
    private IReadOnlyList<Sprite> Pictures => [.. images.Select(Find).OfType<Sprite>()];

    private static Sprite? Find([Names<Sprite>] string path) => path.Length == 0 ? null : Resources.Load<Sprite>(path);
    private static string Text([NamesText] string key) => key.Length == 0 ? "" : Texts.Of(key);
}

/// <summary>Where the game's own advert is kept.</summary>
public sealed class MockUpNativeAdSettings : DataAsset
{
    private static MockUpNativeAdSettings? instance;

    public MockUpNativeAd mockUpNativeAd = new();

    static MockUpNativeAdSettings() => World.OnReset(static () => instance = null);

    /// <summary>
    /// A load that finds nothing leaves the field null, so the next read tries again.
    /// </summary>
    public static MockUpNativeAdSettings? Instance => instance ??= Resources.Load<MockUpNativeAdSettings>("MockUpNativeAdSettings");
}
