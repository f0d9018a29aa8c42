namespace Velvet.Players;

/// <summary>Gifts that come after so many stars were spent.</summary>
public sealed partial class StarInfo
{
    /// <summary>Takes the next one, which those stars have earned.</summary>
    public void GetGift(int starCount)
    {
        GiftIndex++;
        ReduceCount -= starCount;
    }
}
