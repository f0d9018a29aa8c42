using static Velvet.BoardCore.ButterFlyItem;

namespace Velvet.BoardCore;

/// <summary>Adds to the game's geometry what flying pieces need.</summary>
public static class OuterTangents
{
    extension(GPUtils)
    {
        /// <summary>The lines that touch two circles without crossing between them; not-a-number when one circle lies in the other.</summary>
        public static Tangents FindOuterTangents(Circle c1, Circle c2)
        {
            var (small, big) = c1.radius > c2.radius ? (c2, c1) : (c1, c2);
            var way = (big.position - small.position).XY;
            var gama = MathF.Atan2(way.Y, way.X);
            var beta = MathF.Asin((big.radius - small.radius) / way.Length);
            var (first, second) = (gama + beta, gama - beta + MathF.PI);
            return new()
            {
                gamaRad = gama,
                betaRad = beta,
                alphaRad = first,
                tan1AngleRad = first,
                tan2AngleRad = second,
                c1 = small,
                c2 = big,
                c1Tan1 = Touch(c1, first),
                c1Tan2 = Touch(c1, second),
                c2Tan1 = Touch(c2, first),
                c2Tan2 = Touch(c2, second),
            };
        }
    }

    /// <summary>The point of a circle at an angle from straight up.</summary>
    private static Vector3 Touch(Circle circle, float angle) =>
        circle.position + new Vector3(-MathF.Sin(angle), MathF.Cos(angle)) * circle.radius;
}
