using Velvet.Assets;

namespace Velvet.Ui;

/// <summary>Effects that go with what flies.</summary>
public static class FlightEffects
{
    extension(MiscUtils)
    {
        /// <summary>An effect in the middle of an object, as large as on a board also inside a canvas; none when there is none at that path.</summary>
        public static SceneObject? CreateParticle(Transform target, [Names<SceneObject>] string path)
        {
            if (AssetUtility.InstantiatePrefab(path) is not { } effect) return null;
            effect.Transform.SetParent(target);
            effect.Transform.LocalPosition = Vector3.Zero;
            return effect;
        }
    }
}
