using System;

namespace Velvet.BoardCore;

/// <summary>Looks once whether a stage can be played, so that nothing on the board has to.</summary>
public static class StageCheck
{
    /// <summary>Names in the log what is wrong with it.</summary>
    public static bool IsPlayable(Stage stage, int number) => throw new NotImplementedException();
}
