/*
 * Turns each family of skeletons into files that share page pictures. Build registers one product
 * per family, and Write fills it: it makes the rigs, packs their pictures together and saves the
 * pages, then writes JSON, atlas and, where asked, the binary form for each rig. The list of page
 * files runs parallel to the list of pages, and Atlas relies on that to name them.
 */
using System.IO;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Velvet.Tools.Build;
using Velvet.Tools.Pictures;

namespace Velvet.Tools.Skeletons;

/// <summary>Builds every skeleton: its JSON, its atlas and the pages that its family shares.</summary>
public sealed class SkeletonStep : IBuildStep
{
    private static readonly JsonSerializerOptions Format = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>All families of the game.</summary>
    public static IReadOnlyList<Family> Families { get; } =
    [
        new Pieces(), new Blocks(), new Giants(), new Vehicles(), new Goals(), new Lights(), new Rewards(), new Clouds(), new MapScenes(), new Tea(), new Heroine(), .. Person.All,
        new Cutouts("map/people", "Map/People"), new Cutouts("map/life", "Map/Life", "map/people"), new Cutouts("map/knocks", "Map/Knocks"), new Cutouts("map/icons", "Map/Icons"),
        new Cutouts("events", "Events"), new Cutouts("beach", "Beach", "../pictures/beach"), new Everything(),
    ];

    public void Build(BuildContext context)
    {
        foreach (var family in Families)
            context.Make("skeletons/" + family.Page, ["tools/skeletons", "tools/pictures", .. family.Drawings], product => Write(family, product));
    }

    private static void Write(Family family, Product product)
    {
        // Kept as a list because the rigs are gone through twice, and the pictures packed must be
        // the ones the atlases look up.
        var rigs = family.Make().ToList();
        // Each picture is packed once however many rigs show it, and groups never share a page.
        var pages = rigs.SelectMany(rig => rig.Parts).DistinctBy(part => part.Picture).GroupBy(family.GroupOf, part => part.Picture).SelectMany(AtlasPacker.Pack).ToList();
        // The first page has no number, the next ones end in .2.png and .3.png.
        var files = pages.Select((_, i) => $"skeletons/{family.Page}{(i == 0 ? "" : $".{i + 1}")}.png").ToArray();
        for (var i = 0; i < files.Length; i++) AtlasWriter.WritePage(product.Output(files[i]), pages[i]);

        foreach (var rig in rigs)
        {
            var json = rig.ToJson().ToJsonString(Format);
            // Reads the text before it is stored: if this throws, none of this rig's own files are
            // written, though the pages already are.
            Preview.Read(json, rig.Parts);
            File.WriteAllText(product.Output($"skeletons/{rig.Path}.json"), json);
            if (rig.Binary) File.WriteAllBytes(product.Output($"skeletons/{rig.Path}.skel"), BinaryForm.Write(json));
            File.WriteAllText(product.Output($"skeletons/{rig.Path}.atlas"), Atlas(rig, pages, files));
        }
    }

    /// <summary>The pages and places of the parts that one skeleton shows; the pages are named as seen from the atlas.</summary>
    private static string Atlas(Rig rig, IReadOnlyList<AtlasPage> pages, string[] files)
    {
        var shown = rig.Parts.Select(part => part.Picture).ToHashSet();
        var folder = Path.GetDirectoryName($"skeletons/{rig.Path}")!;
        var text = new StringBuilder();
        for (var i = 0; i < files.Length; i++)
        {
            // Narrows a copy of the page to this rig's parts, leaving the shared page whole for
            // the next rig; pages without any are left out.
            var places = pages[i].Places.Where(place => shown.Contains(place.Key)).ToDictionary();
            if (places.Count > 0) AtlasWriter.Describe(text, Repository.Relative(folder, files[i]), pages[i] with { Places = places });
        }

        return text.ToString();
    }
}
