namespace VelvetEngine;

/// <summary>What flat colliders stand on and are seen with, such as a canvas.</summary>
internal interface ISurface
{
    /// <summary>Whether a camera shows what stands here; none leaves it to the render layers.</summary>
    bool? IsShownBy(Camera camera);
}
