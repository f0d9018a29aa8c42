using System.Reflection;

namespace Velvet.Desktop.Gallery;

/// <summary>What the gallery shows: every class that carries a <see cref="GalleryPageAttribute"/>, by group and title.</summary>
internal static class GalleryPages
{
    private static readonly (GalleryPageAttribute Card, MethodInfo Build)[] Found =
    [
        .. from type in typeof(GalleryPages).Assembly.GetTypes()
           let card = type.GetCustomAttribute<GalleryPageAttribute>()
           where card is not null
           orderby card.Group, card.Title
           select (card, type.GetMethod("Build") ?? throw new MissingMethodException(type.Name, "Build")),
    ];

    public static IEnumerable<string> Names => Found.Select(static page => page.Card.Name);

    /// <summary>What the gallery turns from one to the next.</summary>
    public static readonly GalleryPage[] All =
        [.. from page in Found where page.Build.GetParameters().Length > 0
            select new GalleryPage(page.Card, page.Build.CreateDelegate<Func<GalleryStage, SceneObject>>())];

    public static readonly GalleryDoor[] Doors =
        [.. from page in Found where page.Build.GetParameters().Length == 0 select new GalleryDoor(page.Card, page.Build.CreateDelegate<Action>())];
}
