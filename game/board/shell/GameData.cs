using System;

namespace Velvet.BoardCore;

/// <summary>What the board remembers between levels.</summary>
public sealed partial class GameData
{
    public SSD SSD_GetData(int stage) => throw new NotImplementedException();
    public void SSD_Save(int stage, SSD sd) => throw new NotImplementedException();
}
