using MySkel;
using Velvet.Skeletons;

namespace Velvet.Activities;

/// <summary>The moving parts of the party's screens.</summary>
internal static class BeachSkeletons
{
    /// <summary>A figure of the party, such as "shovel", at a place on the screen.</summary>
    public static (SceneObject Item, MySkeletonGraphic Figure) New(
        [Names<SkeletonDataAsset>("Beach/")] string name, float x, float y, float scale, [Names<Animation>] string animation = "")
    {
        var figure = EventFigure.New("Beach/" + name, animation);
        return (new(name, new RectTransform { AnchoredPosition = new(x, y), LocalScale = new(scale, scale, 1) }) { figure }, figure);
    }

    /// <summary>The skin of a stage's chest.</summary>
    public static string SkinOfChest(int period) => $"bao_{BeachActivityController.PERIOD_AMOUNT - period}";
}
