using System.Collections.Generic;
using Velvet.BoardCore;

namespace gemRound;

/// <summary>A page of a lesson.</summary>
public sealed partial class TutorialInfo
{
    /// <summary>The cells that stay visible.</summary>
    public List<BoardInfo> List_MaskBoard = [];
}
