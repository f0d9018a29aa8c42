using System;

namespace VelvetEngine;

/// <summary>An orthographic view of the world, looking along +z unless turned. Cameras draw in order of depth.</summary>
public sealed class Camera : Component
{
    /// <summary>Half the visible height in world units.</summary>
    public float Size { get; set; } = 9.6f;

    /// <summary>Cameras with a smaller depth draw first.</summary>
    public float Depth { get; set; }

    /// <summary>Bit n: objects of render layer n are drawn.</summary>
    public int Layers { get; set; } = ~0;

    /// <summary>Fills the view before drawing; transparent leaves what earlier cameras drew.</summary>
    public Color Background { get; set; }

    /// <summary>Draws into this texture instead of the screen.</summary>
    public RenderTexture? Target { get; set; }

    public float Aspect => Target is null ? Screen.Aspect : (float)Target.Width / Target.Height;

    /// <summary>The first active camera tagged "MainCamera", else the first active one.</summary>
    public static Camera? Main => throw new NotImplementedException();

    /// <summary>From pixels of the virtual screen (lower left, with a depth in front of the camera) into the world.</summary>
    public Vector3 ScreenToWorld(Vector3 point) => throw new NotImplementedException();

    public Vector3 WorldToScreen(Vector3 point) => throw new NotImplementedException();

    /// <summary>From 0 to 1 across the view into the world.</summary>
    public Vector3 ViewToWorld(Vector3 point) => throw new NotImplementedException();

    public Vector3 WorldToView(Vector3 point) => throw new NotImplementedException();

    /// <summary>Draws once now into the target.</summary>
    public void Render() => throw new NotImplementedException();
}
