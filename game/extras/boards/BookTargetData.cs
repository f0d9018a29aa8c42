using Velvet.GridCore;

namespace Velvet.Extras;

/// <summary>What a book on a board wants to be filled with.</summary>
public sealed class BookTargetData(ElementModel book)
{
    public ElementModel book { get; } = book;
    public ElementColor color { get; } = book.targetColor;
    public int numRequire { get; } = book.targetNum;
    public int numCollected { get; set; }
    public bool beCollected { get; set; }
}
