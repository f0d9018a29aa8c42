using Velvet.Popups;

namespace Velvet.Extras;

/// <summary>Lays rewards out in two rows: what is spent above, what is played with below.</summary>
public sealed class RewardItemAligner
{
    private readonly List<RectTransform> currencyRewards = [], playRewards = [];

    public RewardItemController Add(RewardType type, int count)
    {
        var item = new RewardItemController(type, count);
        (type > RewardType.CurrencyStaminaInf ? playRewards : currencyRewards).Add((RectTransform)item.Item.Transform);
        return item;
    }

    /// <param name="titleX">From one to the next; below 0 a row goes from right to left.</param>
    /// <param name="titleY">From row to row.</param>
    public void Align(float titleX, float titleY)
    {
        Place(currencyRewards, titleX, titleY / 2);
        Place(playRewards, titleX, -titleY / 2);
    }

    public List<RectTransform> GetList() => [.. currencyRewards, .. playRewards];

    private static void Place(List<RectTransform> row, float step, float y)
    {
        foreach (var (i, item) in row.Index()) item.AnchoredPosition = new((i - (row.Count - 1) / 2f) * step, y);
    }
}
