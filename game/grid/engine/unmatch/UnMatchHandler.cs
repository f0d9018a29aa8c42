using Velvet.GridCore;

namespace UnMatch;

/// <summary>Colours a board so that it begins without a match and with a move.</summary>
public sealed class UnMatchHandler
{
    public void UnmatchAll(GridModel grid)
    {
    }
}
