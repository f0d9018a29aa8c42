/*
 * Fills a scene with objects that have no renderer and gives each one a long action, so that a
 * step of this scene mostly costs the running of actions.
 */
using Velvet.Actions;
using VelvetEngine;

namespace Velvet.Desktop.Bench;

/// <summary>Ten thousand actions that run all the time, on objects that nobody sees.</summary>
internal static class ActionCrowdScene
{
    public const string Name = "action-crowd";
    private const int Count = 10_000;
    private const float AnHour = 3600;

    /// <summary>
    /// The second argument of the sequence begins only after its delay of half a second; the parts
    /// of a spawn run side by side.
    /// </summary>
    private static readonly JxFiniteTimeAction[] Actions =
    [
        new JxMoveBy(AnHour, 100, 50, 0),
        new JxEaseSineInOut(new JxScaleTo(AnHour, 2)),
        new JxSequence(new JxDelayTime(0.5f), new JxEaseBackOut(new JxMoveTo(AnHour, new(9, 9)))),
        new JxSpawn(new JxRotateBy(AnHour, 0, 0, 7200), new JxJumpBy(AnHour, new(5, 0), 2, 900)),
    ];

    public static void Build()
    {
        new SceneObject("Camera") { new Camera { Background = Color.Hex("6A4BB0") } }.Transform.Position = new(0, 0, -50);
        // The remainder deals the four entries out in turn, 2,500 objects to each, and hands over
        // the same instances again and again.
        for (var i = 0; i < Count; i++) new SceneObject("Piece").RunAction(Actions[i % Actions.Length]);
    }
}
