using Velvet.Assets;

namespace Velvet.GridCore;

public sealed partial class Grid
{
    /// <summary>Shows a piece that is new on the board.</summary>
    /// <param name="masked">The board's window cuts it off.</param>
    public Element? AddElement(ElementModel element, bool masked = false)
    {
        var view = AssetUtility.CreateElement(element, masked);
        AddItem(view);
        return view;
    }
}
