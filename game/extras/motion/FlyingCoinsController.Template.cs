/*
 * Builds a flight in code, with one particle effect for the way and a golden one for the arrival.
 */
namespace Velvet.Extras;

public sealed partial class FlyingCoinsController
{
    private static readonly Color Gold = Color.Hex("FFE07A");

    /// <summary>A flight of coins, gems or whatever the picture shows, for the scene that is being built.</summary>
    public static FlyingCoinsController NewInWorld(string name, [Names<Sprite>] string picture, Transform source)
    {
        var (handful, burst) = (ParticleEffect.Build("purse", picture: picture), ParticleEffect.Build("arrive", tint: Gold));
        // The burst has to wait for Fly, which plays it at the end of the way.
        foreach (var layer in burst.GetAllBelow<ParticleSystem>()) layer.StartsByItself = false;
        var flight = new FlyingCoinsController
        {
            sourceTransform = source,
            curveEvaluator = Resources.Load<Curve>("smooth")!,
            coinParticleSystem = handful.Get<ParticleSystem>()!,
            contactParticleSystem = burst.Get<ParticleSystem>()!,
        };
        // All three share one scene object, so the flight carries both effects along by moving its
        // own transform.
        _ = new SceneObject(name) { flight, handful, burst };
        return flight;
    }
}
