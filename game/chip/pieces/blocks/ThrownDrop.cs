using System.Collections;

namespace Velvet.ChipCore;

/// <summary>The way of chocolate and jam from a block to a chip: a high bend of a second.</summary>
internal static class ThrownDrop
{
    private const float Seconds = 1;
    private const float Height = 300;

    /// <summary>A drop that has landed leaves its tail behind for a moment.</summary>
    private const float TailTime = 0.5f;

    private static readonly Vector3 Mouth = new(0, 30, -1);

    public static IEnumerator Fly(SceneObject? drop, Vector3 thrower, Vector3 target)
    {
        var start = thrower + Mouth;
        var top = new Vector3((thrower.X + target.X) / 2, float.Max(thrower.Y, target.Y) + Height, 0);
        for (var time = 0f; time < Seconds; time += Clock.Delta)
        {
            if (drop != null) drop.Transform.Position = Utils.Bezier(time, start, top, target);
            yield return null;
        }
        SpawnPool.Despawn(drop, TailTime);
    }
}
