namespace VelvetEngine;

/// <summary>A line from a point in a direction of length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where the line meets the plane in which an object lies; none when it runs beside it or away from it.</summary>
    public float? DistanceTo(Transform plane)
    {
        var face = plane.Rotation * Vector3.Forward;
        var slope = Vector3.Dot(face, Direction);
        if (MathF.Abs(slope) < 0.00001f) return null;
        var distance = Vector3.Dot(plane.Position - Origin, face) / slope;
        return distance >= 0 ? distance : null;
    }

    /// <summary>What a camera sees at a point of the virtual screen.</summary>
    public static Ray Through(Camera camera, Vector2 screenPoint) =>
        new(camera.ScreenToWorld(screenPoint), camera.Transform.Rotation * Vector3.Forward);
}

/// <summary>A collider that a ray met, and how far away.</summary>
public readonly record struct RayHit(Collider Collider, float Distance, Vector3 Point);
