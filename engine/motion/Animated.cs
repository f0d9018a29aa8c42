/*
 * Registers one shared step for the animation phase when the type is first used, and from it calls
 * Animate on each listed component that is on and not gone.
 */
namespace VelvetEngine;

/// <summary>A component that moves in the animation phase, after tweens and routines.</summary>
public abstract class Animated : Component
{
    static Animated() => World.OnStep(Phase.Animation, StepAll);

    private protected Animated() { }

    private protected abstract void Animate(float seconds);

    private static void StepAll()
    {
        var all = Roll<Animated>.Typed.Items;
        // Read once, so components added to the end during the step are not reached in it.
        var count = all.Count;
        for (var i = 0; i < count; i++)
        {
            var component = all[i];
            if (!component.IsOn || component.Gone) continue;
            // Caught for each component, so one failure is logged and the rest still move.
            try
            {
                component.Animate(Clock.Delta);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}
