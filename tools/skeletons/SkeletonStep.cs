using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Encodings.Web;
using System.Text.Json;
using Velvet.Tools.Build;

namespace Velvet.Tools.Skeletons;

/// <summary>Builds every skeleton: its JSON, its atlas and the pages that its family shares.</summary>
public sealed class SkeletonStep : IBuildStep
{
    private static readonly JsonSerializerOptions Format = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>All families of the game.</summary>
    public static IReadOnlyList<Family> Families { get; } = [new Pieces()];

    public void Build(BuildContext context)
    {
        foreach (var family in Families)
            context.Make("skeletons/" + family.Page, ["tools/skeletons", .. family.Drawings], product => Write(family, product));
    }

    private static void Write(Family family, Product product)
    {
        var rigs = family.Make().ToList();
        var pages = new Pages(rigs.SelectMany(rig => rig.Pictures).Distinct(), family.PageSide);
        string PageFile(int page) => $"skeletons/{family.Page}{(page == 0 ? "" : page + 1)}.png";
        for (var page = 0; page < pages.Count; page++) pages.Save(page, product.Output(PageFile(page)));

        foreach (var rig in rigs)
        {
            var folder = Path.GetDirectoryName($"skeletons/{rig.Path}")!;
            File.WriteAllText(product.Output($"skeletons/{rig.Path}.atlas"), pages.Atlas(rig.Pictures, page => Path.GetRelativePath(folder, PageFile(page)).Replace('\\', '/')));
            File.WriteAllText(product.Output($"skeletons/{rig.Path}.json"), rig.ToJson().ToJsonString(Format));
        }
    }
}
