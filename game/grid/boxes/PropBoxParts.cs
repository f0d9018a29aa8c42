/*
 * Creates the pieces of one card except the title, which comes from the window; PropBox.Build puts
 * them in place and Fill writes into them.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>What every card about a prop is made of.</summary>
[Copied]
public sealed class PropBoxParts(Ribbon title)
{
    public Ribbon Title { get; } = title;
    public Icon Icon { get; } = new("Prop", "grid/prop-spoon", At(0, 40, 400, 400)) { new Swaying { Rise = 10 } };
    public Caption Number { get; } = new("Number", TextLook.WhiteNumber with { Size = 84 }, new RectTransform().Fill(14, 6, 14, 10));
    public Caption Words { get; } =
        new("Text", TextLook.Words with { Size = 50 }, new RectTransform().Fill(370, 20, 30, 20), align: Alignment.MiddleLeft)
        {
            // PropBox.Fill marks words with a colour, which needs a rich label to show.
            Label = { IsRich = true },
        };
    public PropDemo Demo { get; } = PropDemo.New(Pinned(Alignment.MiddleLeft, 50, 0, 270, 270));
}
