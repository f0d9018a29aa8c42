/*
 * Flies a coin in a bend to the counter and pays it in on landing. Play starts the flight; the
 * coin's worth, its sound and its return to the pool follow only when the flight has run to its
 * end.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Velvet.ChipCore;

/// <summary>A coin that a power of the last show throws to the counter.</summary>
public sealed class ThrownBonusCoin : Component
{
    public const int Worth = 10;

    private const float FlightTime = 1;

    public void Play(Vector3 start, Vector3 end)
    {
        Transform.Position = start;
        StartRoutine(Fly(start, end));
    }

    [ModuleInitializer]
    internal static void Register() => Templates.Register("Chip/GameEffect/BonusCoin", static () => new("BonusCoin")
    {
        new ThrownBonusCoin(),
        new SpriteRenderer { Sprite = Resources.Picture("icons/coin"), Height = 60, SortingLayer = ChipLooks.EffectLayer, SortingOrder = 30 },
    });

    private IEnumerator Fly(Vector3 start, Vector3 end)
    {
        // Three quarters of the way across and 150 above the higher end, so the coin climbs first
        // and drops onto the counter.
        var control = new Vector3(start.X + (end.X - start.X) * 0.75f, float.Max(start.Y, end.Y) + 150, start.Z);
        for (var elapsed = 0f; elapsed < FlightTime; elapsed += Clock.Delta)
        {
            var way = elapsed / FlightTime;
            Transform.Position = Utils.Bezier(way, start, control, end);
            // 0.6 at the start, 1.25 half way, where the bracket is 1, and back towards 0.6 at the
            // end.
            var size = 0.6f + 0.65f * (1 - (2 * way - 1) * (2 * way - 1));
            Transform.LocalScale = new(size, size, 1);
            yield return null;
        }
        GameMain.main.ShowBonusCoin(Worth);
        AudioManager.Play_SFX(AudioClipId.AddCoin);
        SpawnPool.Despawn(Owner);
    }
}
