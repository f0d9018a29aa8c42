namespace Velvet.Actions;

/// <summary>A way round a centre, in degrees.</summary>
internal readonly record struct JxRoundWay(Vector3 Center, float StartAngle, float AngleDuration)
{
    public Vector3 At(float share, float radius)
    {
        var angle = JxMathHelper.ToRadians(share * AngleDuration + StartAngle);
        return new(Center.X + radius * JxMathHelper.Cos(angle), Center.Y + radius * JxMathHelper.Sin(angle));
    }

    /// <summary>Turned away from the centre.</summary>
    public Quaternion Outwards(Vector3 place) =>
        Quaternion.AboutZ(System.MathF.Atan2(place.Y - Center.Y, place.X - Center.X) * Numbers.Degrees);
}
