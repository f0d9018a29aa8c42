/*
 * Lists the skins of the heroine's skeleton as buttons and dresses her in what is pressed. The
 * dictionary worn keeps one name for each kind. Put changes it by the rules of Instead and then
 * hands the figure the complete list, in the order of Kinds. Names supplies the buttons in that
 * same order.
 */
using Velvet.People;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>The whole wardrobe: the heroine puts on whatever is touched.</summary>
[GalleryPage(PageGroup.Motion, "Clothes", "icons/dress")]
internal static class ClothesPage
{
    /// <summary>The order in which things are put on.</summary>
    private static readonly string[] Kinds =
    [
        "dress", "coat", "bottom", "top", "socks", "shoes", "hair", "makeup", "necklace", "earring", "glasses", "hat", "belt", "gloves",
        "bag", "umbrella",
    ];

    /// <summary>What has to come off before a thing of some kind is put on.</summary>
    private static readonly Dictionary<string, string[]> Instead = new()
    {
        ["dress"] = ["coat", "top", "bottom"],
        ["coat"] = ["dress", "top", "bottom"],
        ["top"] = ["coat", "dress"],
        ["bottom"] = ["coat", "dress"],
        ["bag"] = ["umbrella"],
        ["umbrella"] = ["bag"],
    };

    public static SceneObject Build(GalleryStage stage)
    {
        // Has to name the same things as the figure's Clothes below, or the first press would
        // change more than was asked for.
        var worn = new Dictionary<string, string> { ["dress"] = "dress-party", ["hair"] = "hair-long", ["shoes"] = "shoes-heels" };
        var heroine = new Heroine("Heroine", Pinned(Alignment.UpperCenter, 0, -240, 660, 1010))
        {
            Figure = { Clothes = { "dress-party", "hair-long", "shoes-heels" } },
        };
        var clothes = new ScrollList("Clothes", new RectTransform().Fill(30, 24, 24, 24), cell: new(284, 92), spacing: new(14, 16));
        foreach (var (kind, name) in Names())
        {
            // Things of one kind share a tint. Six tints go round, so hair, at index 6, has the
            // tint of dress, at index 0.
            clothes.Add(new PushButton(name, ButtonLook.Small((Tint)(Array.IndexOf(Kinds, kind) % 6)), At(0, 0, 284, 92))
            {
                Text = name.Replace('-', ' '),
                Clicked = { () => Put(kind, name) },
            });
        }

        // A strip along the lower edge: 80 narrower than the page, 430 high and 200 above the
        // bottom.
        var list = new RectTransform
        {
            AnchorMin = Vector2.Zero,
            AnchorMax = new(1, 0),
            Pivot = new(0.5f, 0),
            SizeDelta = new(-80, 430),
            AnchoredPosition = new(0, 200),
        };
        return new SceneObject("Clothes", new RectTransform().Fill()) { heroine, new Panel("Card", "kit/card", list) { clothes } };

        void Put(string kind, string name)
        {
            foreach (var other in Instead.GetValueOrDefault(kind, [])) worn.Remove(other);
            // A press on what is worn takes it off. If the kind was empty or held another name,
            // the new one is put on.
            if (!worn.Remove(kind, out var before) || before != name) worn[kind] = name;
            // Instead has just taken the dress away, so a slip takes its place. With "dress-party"
            // on, pressing a top leaves the slip and the top.
            if (kind is "top" or "bottom") worn.TryAdd("dress", "dress-slip");
            // The order matters to Wear, as a dictionary promises none: sorted by Kinds, a slip
            // goes on before the top over it.
            heroine.Change.Begin(() => heroine.Figure.Wear([.. worn.OrderBy(pair => Array.IndexOf(Kinds, pair.Key)).Select(pair => pair.Value)]));
            stage.Say(name);
        }
    }

    /// <summary>
    /// The kind is the part before the first hyphen: "shoes-heels" gives "shoes". Skins of other
    /// kinds are left out, those of one kind keep the skeleton's order, and without an asset there
    /// are simply no buttons.
    /// </summary>
    private static IEnumerable<(string Kind, string Name)> Names() =>
        from skin in Resources.Load<SkeletonDataAsset>("Characters/Heroine")?.GetSkeletonData(false)?.skins.ToArray() ?? []
        let kind = skin.Name.Split('-')[0]
        where Kinds.Contains(kind)
        orderby Array.IndexOf(Kinds, kind)
        select (kind, skin.Name);
}
