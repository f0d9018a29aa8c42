using System.IO;
using System.Xml.Linq;

namespace Velvet.Tools.Checks;

/// <summary>
/// Below a group with a filter our renderer leaves <c>opacity</c> out, so that what was meant as a faint light hides all below it.
/// <c>fill-opacity</c> and <c>stroke-opacity</c> are drawn there.
/// </summary>
public sealed class LayerCheck : ICheck
{
    /// <summary>What stands in these is drawn elsewhere, with filters of its own.</summary>
    private static readonly string[] Apart = ["clipPath", "defs", "mask", "pattern", "symbol"];

    public IEnumerable<Fault> Run() =>
        from folder in new[] { "pictures", "skeletons" }
        from file in Directory.EnumerateFiles(Path.Combine(Repository.Content, folder), "*.svg", SearchOption.AllDirectories).AsParallel()
        let fault = FaultOf(file)
        where fault is not null
        select new Fault(Repository.Relative(file), fault);

    private static string? FaultOf(string file)
    {
        try
        {
            var lost = CountLost(File.ReadAllText(file));
            return lost > 0 ? $"{lost} times \"opacity\" below a group with a filter, where it is not drawn: write fill-opacity or stroke-opacity" : null;
        }
        catch (System.Xml.XmlException e)
        {
            return e.Message;
        }
    }

    /// <summary>How many shapes and groups would be drawn without their opacity.</summary>
    public static int CountLost(string drawing) => CountLost(XDocument.Parse(drawing).Root!, isFiltered: false);

    private static int CountLost(XElement element, bool isFiltered)
    {
        isFiltered &= !Apart.Contains(element.Name.LocalName);
        var isLost = isFiltered && element.Attribute("opacity") is not null;
        isFiltered |= element.Name.LocalName == "g" && element.Attribute("filter") is not null;
        return (isLost ? 1 : 0) + element.Elements().Sum(child => CountLost(child, isFiltered));
    }
}
