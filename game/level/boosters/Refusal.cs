namespace Velvet.Levels;

/// <summary>A booster shakes its head: pieces still move, or what was touched doesn't feel it.</summary>
public static class Refusal
{
    /// <summary>Degrees to one side and the other, until it rests.</summary>
    private static readonly float[] Turns = [16, -13, 8, 0];

    private const float TurnTime = 0.08f;

    public static void Show(Icon booster)
    {
        AudioManager.Play_SFX(AudioClipId.ClickFailed);
        Tween.KillOf(booster.Rect, toEnd: true);
        var shake = Tween.Sequence();
        foreach (var turn in Turns) shake.Append(Tween.RotateLocal(booster.Rect, turn, TurnTime));
        shake.On(booster.Rect);
    }
}
