namespace Velvet.Players;

/// <summary>What the characters can still get to wear: pieces, and those of their variants that are paid for apart.</summary>
public sealed partial class PlayerDressupData
{
    /// <summary>There are at least so many, in the chapter in play and in those to come.</summary>
    public bool HasLooksLeft(int count) => IsLeft(count, CountLooksLeft);

    /// <summary>The pieces among them cost at least so many coins.</summary>
    public bool HasPiecesFor(int coins) => IsLeft(coins, static (piece, bought) => bought is null ? piece.primary.price.value : 0);

    private bool IsLeft(int amount, Func<TaskData, UnlockedItemData?, int> worth)
    {
        foreach (var character in Table.data)
        {
            foreach (var chapter in character.chapters)
            {
                var reached = GetChapterData(character.id, chapter.id);
                if (reached is null || reached == GetChapterData()) amount -= WorthLeft(chapter, reached?.items ?? [], worth);
                if (amount <= 0) return true;
            }
        }
        return false;
    }

    private static int WorthLeft(ChapterDataTable chapter, UnlockedItemData[] bought, Func<TaskData, UnlockedItemData?, int> worth) =>
        ChapterData.Load(chapter)?.taskData.Sum(piece => worth(piece, Array.Find(bought, item => item.id == piece.primary.taskId))) ?? 0;

    private static int CountLooksLeft(TaskData piece, UnlockedItemData? bought)
    {
        var variants = piece.taskType is TaskType.Variant ? piece.variant.cost : [];
        return (bought is null ? 1 : 0) + variants.Index().Count(variant => variant.Item.IsExtra && ((bought?.variantUnlockedBits ?? 0) & 1 << variant.Index) == 0);
    }
}
