using Velvet.Desktop.Running;
using Velvet.Extras;

namespace Velvet.Desktop.Gallery;

/// <summary>What can be taught in the finished house: each lesson opens what it tells of, and ends with a touch.</summary>
[GalleryPage(PageGroup.Screens, "Hill lessons", "icons/light-bulb")]
internal static class HillLessonsPage
{
    private const int Tasks = 31, Look = 3;
    private const string Letter = "L07";

    public static void Build()
    {
        MapScene.Build(Tasks, MapType.House);
        Callers.Show(
        [
            ("post", static () => CalledLessons.TellOfPost(Letter)),
            ("looks", static () => CalledLessons.TellOfLooks(Look)),
            ("tree", CalledLessons.TellOfTree),
            ("film", CalledLessons.TellOfFilm),
            ("coins", CalledLessons.GiveCoins),
        ],
        inRow: 5);
    }
}
