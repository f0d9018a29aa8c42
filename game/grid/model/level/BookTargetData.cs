/*
 * Copies colour and required number from the book once, so later changes to the piece do not alter
 * them.
 */
namespace Velvet.GridCore;

/// <summary>What a book on the board collects.</summary>
public sealed class BookTargetData(ElementModel book)
{
    public ElementModel elementModel { get; } = book;
    public ElementColor color { get; } = book.targetColor;
    public int numRequire { get; } = book.targetNum;
    public int numCollected { get; set; }
    public bool beCollected { get; set; }
}
