using Velvet.BoardCore;
using Stage = Velvet.Desktop.Staging.Stage;

namespace Velvet.Desktop.Running;

/// <summary>A level of the first board by itself.</summary>
internal static class BoardScene
{
    public const string Name = "board";

    public static void Build()
    {
        Stage.AddCamera(new() { Size = 6.17f });
        Stage.AddBackdrop("backgrounds/hills");
        BoardStage.Build(1);
    }
}
