/*
 * Builds the recipes of jellies, marked jellies and keys: Coloured adds the skins,
 * PieceMoves.Falls the shared movements, and the named ones follow so that they win over shared
 * ones of the same name. The rainbow jelly is a yellow one whose SVG is recoloured by Dyed.
 */
using System.Globalization;
using System.Xml.Linq;
using static Velvet.Tools.Skeletons.Shapes;

namespace Velvet.Tools.Skeletons;

public sealed partial class Pieces
{
    private static readonly string[] Rainbow = ["ff8fa8", "ffd27a", "fff59a", "9be88a", "8ad4ff", "c7a0ff"];

    private static PieceRig Jellies() => Coloured(new("Level/Elements/SkelBrick"), "brick", "jelly", "_0")
        .Skin("FireworkPillows", "jelly-rainbow", Dyed, like: "jelly-yellow")
        .Moves(PieceMoves.Falls)
        .Moves("FireworkPillows_eliminate", a => PieceMoves.Burst(a, 0.5f))
        .Moves("change_balloon", a => PieceMoves.Burst(a, 0.3f));

    private static PieceRig MarkedJellies() =>
        Coloured(new PieceRig("Level/Elements/SkelMarkedJelly").Joint("tag", 70, 70), "sign_brick", "marked-jelly", "_1", Named(("tag", 5, 5)))
        .Moves(PieceMoves.Falls)
        .Moves("flying", PieceMoves.Fly)
        .Moves("change_balloon", a => PieceMoves.Burst(a, 0.3f))
        .Moves("PopcornBucketReplace", a =>
        {
            a.Scale("base", (0, 0.4f, 0.4f), (0.1f, 1.25f, 0.8f), (0.22f, 0.92f, 1.12f), (0.45f, 1, 1));
            a.Rotate("tag", (0, 0), (0.12f, -40), (0.25f, 25), (0.36f, -10), (0.45f, 0));
        });

    private static PieceRig Keys() => Coloured(new("Level/Elements/SkelKey"), "key_", "key")
        .Moves(PieceMoves.Falls)
        .Moves("flying", PieceMoves.Fly)
        .Moves("turn", a => a.Rotate("body", (0, 0), (0.15f, 14), (0.45f, -80), (0.7f, -90), (1, -90)));

    /// <summary>Gives a jelly a body of all colours.</summary>
    private static void Dyed(XElement root)
    {
        // Takes the first gradient with three stops whose first stop has no opacity; if the
        // drawing has none, First throws.
        var body = root.Descendants()
            .First(element => element.Name.LocalName == "linearGradient" && element.Elements().Count() == 3
                && (string?)element.Elements().First().Attribute("stop-opacity") is null);
        body.SetAttributeValue("x2", "1");
        // Six colours give offsets 0, 0.2, 0.4 up to 1; the 1f keeps the division from being one
        // of whole numbers. The stops need the namespace of the root to count as SVG, and the
        // invariant culture keeps the decimal point.
        body.ReplaceNodes(Rainbow.Select((colour, i) => new XElement(
            root.Name.Namespace + "stop",
            new XAttribute("offset", (i / (Rainbow.Length - 1f)).ToString(CultureInfo.InvariantCulture)),
            new XAttribute("stop-color", "#" + colour))));
    }
}
