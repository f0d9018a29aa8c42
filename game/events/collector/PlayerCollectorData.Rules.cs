namespace Velvet.Activities;

public sealed partial class PlayerCollectorData
{
    /// <summary>The level from which on pieces are gathered.</summary>
    public const int match3LevelToShow = 10;

    public void ResetItemCount() => itemCountTmp = 0;

    /// <summary>Keeps what was gathered: the level is won.</summary>
    public void ApplyItemCount()
    {
        if (itemCountTmp == 0) return;
        itemCount += itemCountTmp;
        sliderCanMove = true;
    }
}
