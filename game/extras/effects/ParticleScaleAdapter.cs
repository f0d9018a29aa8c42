using JxCore;
using Velvet.Sessions;

namespace Velvet.Extras;

/// <summary>Gives an effect the same size on the screen in every level, however far the camera shows the board.</summary>
public sealed class ParticleScaleAdapter : ReusedComponent
{
    /// <summary>The size of the camera for which effects are made.</summary>
    private const float UsualCameraSize = 9.589852f;

    protected override void Begin()
    {
        var scale = ScaleFor(Camera.Main);
        Transform.LocalScale = new(scale, scale, scale);
        ScaleTrailRenderers(scale);
    }

    /// <summary>Trails have a width in the world and do not grow with their object.</summary>
    private void ScaleTrailRenderers(float scaleFactor)
    {
        foreach (var trail in Owner.GetAllBelow<TrailRenderer>())
        {
            trail.StartWidth *= scaleFactor;
            trail.EndWidth *= scaleFactor;
        }
    }

    private static float ScaleFor(Camera? camera)
    {
        if (camera == null) return 1;
        var scale = GameManager_N.Instance is { } game && game.isLevelScene() ? camera.Size / UsualCameraSize : 1;
        return camera.Owner.Get<CameraAdapter>() is { cameraScales: > 0 and var narrower } ? scale / narrower : scale;
    }
}
