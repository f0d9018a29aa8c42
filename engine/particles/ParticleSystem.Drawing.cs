/*
 * Turns the living particles into quads and tells how much room they take. Draw reserves vertices
 * and indices for all of them at once, and ParticleShape writes the four corners of each. A
 * particle keeps the velocity of its birth, so its direction of flight, size and opacity at the
 * moment are worked out from its age. In a canvas ParticlePicture calls Draw, and IsSeenBy keeps
 * cameras from showing the system a second time.
 */
namespace VelvetEngine;

/// <summary>Draws two triangles for each particle, all of them in one piece.</summary>
public sealed partial class ParticleSystem
{
    private bool IsStretched => layer.Stretch > 0;

    public override Bounds Bounds
    {
        get
        {
            if (count == 0) return new(Transform.Position, Vector3.Zero);
            var (low, high, size) = (particles[0].Position, particles[0].Position, 0f);
            for (var i = 0; i < count; i++)
            {
                var at = particles[i].Position;
                low = new(MathF.Min(low.X, at.X), MathF.Min(low.Y, at.Y), MathF.Min(low.Z, at.Z));
                high = new(MathF.Max(high.X, at.X), MathF.Max(high.Y, at.Y), MathF.Max(high.Z, at.Z));
                size = MathF.Max(size, particles[i].Size);
            }
            // A square turned by 45 degrees is 1.41 sizes wide, which 1.5 covers. A stretched
            // picture reaches out from its particle to one side, so its length counts twice:
            // Stretch 4 and size 0.5 give 4, which is 2 on either side.
            var reach = size * MathF.Max(1.5f, IsStretched ? Stretch * 2 : 0);
            var (middle, full) = ((low + high) / 2, high - low + new Vector3(reach, reach));
            if (layer.InWorld) return new(middle, full);
            var toWorld = Transform.ToWorld;
            // The diagonal becomes the side of the box, which then holds at any turn about z: 3 by
            // 4 gives 5.
            var radius = new Vector3(toWorld.X.Length * full.X, toWorld.Y.Length * full.Y).Length;
            return new(toWorld.Point(middle), new(radius, radius, radius));
        }
    }

    /// <summary>Whether masks in the world show or hide it.</summary>
    public MaskUse MaskUse { get; set; }

    /// <summary>A <see cref="ParticlePicture"/> above draws it.</summary>
    internal bool IsInCanvas { get; set; }

    protected internal override bool IsSeenBy(Camera viewer) => !IsInCanvas && base.IsSeenBy(viewer);

    protected internal override void Draw(DrawBatch batch)
    {
        // ParticleShape takes 0 for "not stretched" and would draw plain quads, so a stretched
        // layer set to 0 has to end here.
        if (count == 0 || IsStretched && Stretch <= 0) return;
        var shape = new ParticleShape(Sprite, HasSheet ? layer.Sheet : [], IsStretched ? Stretch : 0);
        var place = layer.InWorld ? Matrix.Identity : Transform.ToWorld;
        var material = SpriteMask.Hold(WithOwnValues(SharedMaterial), MaskUse, batch);
        batch.Reserve(Sprite.Texture, material, count * 4, count * 6, out var vertices, out var indices, out var first);
        for (var i = 0; i < count; i++)
        {
            ref readonly var particle = ref particles[i];
            shape.Write(particle, DirectionOf(particle) * (particle.Size * layer.SizeAt(particle.Age)), Tint(particle), place, vertices.Slice(i * 4, 4));
            var at = first + i * 4;
            var corner = indices.Slice(i * 6, 6);
            corner[0] = corner[3] = (ushort)at;
            corner[1] = (ushort)(at + 1);
            corner[2] = corner[4] = (ushort)(at + 2);
            corner[5] = (ushort)(at + 3);
        }
    }

    /// <summary>Where the right side of the picture points: a stretched one along its flight, or up when it rests, as a beam does.</summary>
    private Vector2 DirectionOf(in Particle particle)
    {
        if (!IsStretched)
        {
            if (particle.Angle == 0) return Vector2.Right;
            var (sin, cos) = MathF.SinCos(particle.Angle * Numbers.Radians);
            return new(cos, sin);
        }
        var age = particle.StartLife - particle.TimeLeft;
        var left = layer.Drag > 0 ? MathF.Exp(-layer.Drag * age) : 1;
        // The slope of WayAfter without its sway: velocity (3, 0), gravity 4, scale 1 and no drag
        // give (3, -4) after one second, so (0.6, -0.8).
        var flight = new Vector2(particle.Velocity.X * left, particle.Velocity.Y * left - layer.Gravity * particle.Scale * age).Normalized;
        return flight == Vector2.Zero ? Vector2.Up : flight;
    }

    /// <summary>Light is added by colours without opacity.</summary>
    private Color32 Tint(in Particle particle)
    {
        var color = particle.Color;
        Color32 tint = color.WithA(color.A * layer.AlphaAt(particle.Age));
        // Opacity has to be multiplied in before a glow loses its A, or it would not dim as it
        // fades.
        tint = tint.Premultiplied;
        return layer.Glows ? tint with { A = 0 } : tint;
    }
}
