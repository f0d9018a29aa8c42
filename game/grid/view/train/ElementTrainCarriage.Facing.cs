using MySkel;

namespace Velvet.GridCore;

/// <summary>How a carriage looks from each side, and how its wheels turn with the way that it goes.</summary>
public sealed partial class ElementTrainCarriage
{
    /// <summary>A movement of the wheels takes half a cell.</summary>
    private const float OneTurn = 0.5f;

    private string rolling = "";

    /// <summary>Slanted views are named after the way up or down; to the left they are mirrored.</summary>
    private static string NameOf(Vector2 way) => (way.X, way.Y) switch
    {
        (0, > 0) => "up",
        (0, < 0) => "down",
        (_, > 0) => "45up",
        (_, < 0) => "45down",
        _ => "ce",
    };

    private void PlayFacing([Names<Animation>(end: "ce")] string kind, bool loop)
    {
        var facing = path.TurnAt(Travelled).Facing;
        rolling = "";
        Mirror(facing);
        ShowAnim(kind + NameOf(facing), loop);
    }

    private void ShowRolling(float length)
    {
        var (facing, from, to) = path.TurnAt(length);
        var name = NameOf(from) == NameOf(to) ? "go_" + NameOf(from) : $"go_{NameOf(from)}_{NameOf(to)}";
        if (name != rolling)
        {
            rolling = name;
            Mirror(facing);
            ShowAnim(name, false);
        }
        if (anim?.state?.GetCurrent(0) is { } turning) (turning.timeScale, turning.trackTime) = (0, length % OneTurn / OneTurn * turning.Animation.duration);
    }

    private void Mirror(Vector2 facing)
    {
        if (anim?.Skeleton is { } skeleton) skeleton.flipX = facing.X < 0;
    }
}
