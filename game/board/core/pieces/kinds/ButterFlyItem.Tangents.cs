namespace Velvet.BoardCore;

/// <summary>What the flying piece knows of the circles along which it flies.</summary>
public partial class ButterFlyItem
{
    public sealed class Circle
    {
        public Vector3 position;
        public float radius;
    }

    /// <summary>The two outer tangents of two circles, with their angles in radians.</summary>
    public struct Tangents
    {
        public float gamaRad;
        public float betaRad;
        public float alphaRad;
        public float tan1AngleRad;
        public float tan2AngleRad;

        /// <summary>The smaller circle.</summary>
        public Circle c1;

        /// <summary>The larger circle.</summary>
        public Circle c2;

        /// <summary>Where the tangents touch the circle that was named first.</summary>
        public Vector3 c1Tan1;
        public Vector3 c1Tan2;

        /// <summary>Where they touch the other one.</summary>
        public Vector3 c2Tan1;
        public Vector3 c2Tan2;
    }
}
