using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>Where things stand on the land of the stage map, as its drawing has them: from its upper left corner.</summary>
internal static class LandPlaces
{
    private const float MiddleX = 540, MiddleY = 960;

    /// <summary>A place, and how large things are there.</summary>
    public readonly record struct Place(float X, float Y, float Scale)
    {
        /// <summary>A place for a picture whose foot is so far from its middle.</summary>
        public RectTransform Of(float width, float height, float footX = 0, float footY = 0)
        {
            var place = At(X - MiddleX + footX * Scale, MiddleY - Y + footY * Scale, width, height);
            place.LocalScale = new(Scale, Scale, 1);
            return place;
        }

        /// <summary>Lets something stand here with its foot, at a part of its size.</summary>
        public void Put(RectTransform item, float size)
        {
            var scale = size * Scale;
            (item.AnchoredPosition, item.LocalScale) = (new(X - MiddleX, MiddleY - Y + item.Size.Y / 2 * scale), new(scale, scale, 1));
        }
    }

    /// <summary>The first stage of the land; those before it lie beyond the bridge.</summary>
    public const int FirstStage = 6;

    /// <summary>In their order.</summary>
    public static readonly Place[] Stages =
    [
        new(833.99f, 1506.18f, 1.18f),
        new(778.89f, 1390.16f, 1.14f),
        new(599.57f, 1393.52f, 1.12f),
        new(416.13f, 1378.63f, 1.11f),
        new(239.49f, 1336.78f, 1.08f),
        new(217.05f, 1211.56f, 1.02f),
        new(393.51f, 1198.43f, 1),
        new(560.94f, 1197.11f, 0.99f),
        new(731.95f, 1178.4f, 0.97f),
        new(879.25f, 1127.5f, 0.95f),
        new(843.74f, 1016.54f, 0.9f),
        new(699.88f, 1010.75f, 0.88f),
        new(560, 1016, 0.86f),
        new(424.75f, 1000.25f, 0.85f),
        new(286.61f, 968.26f, 0.83f),
        new(234.76f, 885.71f, 0.78f),
        new(351.06f, 854.5f, 0.74f),
        new(467.3f, 853.65f, 0.71f),
        new(554.08f, 790.64f, 0.67f),
        new(772.71f, 585.76f, 0.66f),
        new(741.4f, 528.3f, 0.58f),
        new(641.81f, 520.26f, 0.55f),
        new(536.15f, 521.94f, 0.54f),
        new(442.57f, 512.99f, 0.52f),
        new(431.29f, 469.91f, 0.47f),
    ];

    public static readonly Place Gate = new(553, 764, 0.56f);
    public static readonly Place[] Clouds = [new(120, 610, 0.62f), new(980, 640, 0.6f), new(1020, 470, 0.4f), new(90, 440, 0.46f)];
    public static readonly Place Car = new(184, 1150, 0.35f);
    public static readonly Place[] Blossoms = [new(108, 800, 0.9f), new(960, 800, 0.9f), new(998, 1130, 1)];
    public static readonly Place[] Lava = [new(300, 566, 0.42f), new(850, 496, 0.44f), new(330, 470, 0.34f), new(650, 648, 0.36f)];
    public static readonly Place[] Lotuses = [new(540, 1302, 0.6f), new(640, 1284, 0.5f), new(684, 1310, 0.6f), new(560, 1102, 0.44f), new(646, 1108, 0.5f)];
}
