namespace Velvet.BoardCore;

/// <summary>What is remembered of a stage.</summary>
public sealed class SSD
{
    public int BestScore;
    public int BestStartCnt;
    public int FailCount;
    public int TotalPlayCnt;
    public int TotalClearCnt;
    public int TotalFailCnt;
}
