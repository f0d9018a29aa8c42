/*
 * Registers a template for each box when the module loads, under Path plus its number, which is
 * the name the race controller asks for when it gives an award. Build sets up such a box for
 * opening around the bare skeleton from NewFigure, which the start strip also shows by itself.
 */
using System.Runtime.CompilerServices;
using Velvet.Popups;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The presents at the roadside, from 1 to 3, and the golden one for whoever wins the race.</summary>
[Plays("Events/box-1", "still1", "strike", "shou")]
[Plays("Events/box-2", "still1", "strike", "shou")]
[Plays("Events/box-3", "still1", "strike", "shou")]
[Plays("Events/box-4", "still1", "strike", "shou")]
internal static class ToyCarGiftBoxes
{
    public const string Path = "Assets/Art/AbResources/Activity/DailyEventToyCar/ToyCar_GiftBox";
    public const int Count = 4;

    /// <summary>Boxes that open are larger than those that wait, and grow on their way.</summary>
    private const float OpeningSize = 1.7f;

    [ModuleInitializer]
    internal static void Register()
    {
        for (var id = 1; id <= Count; id++)
        {
            // The lambda runs after the loop has ended and would share its variable, so without
            // this copy each path would build box 5.
            var box = id;
            Templates.Register(Path + box, () => Build(box));
        }
    }

    public static MySkeletonGraphic NewFigure(int id) => EventFigure.New($"Events/box-{id}", "still1");

    private static SceneObject Build(int id)
    {
        var box = new RewardBoxConfig { anim = NewFigure(id), rewardItemMoveBeginPos = At(0, 130, 0, 0), sourceType = RewardBoxSourceType.ToyCarActivity };
        // The root's 1/1.7 and the child's 1.7 cancel out, so the figure starts at its plain size
        // and reaches 1.7 once the root is scaled to 1.
        return new($"Present {id}", new RectTransform { LocalScale = new(1 / OpeningSize, 1 / OpeningSize, 1) })
        {
            box,
            new SceneObject("Box", new RectTransform { LocalScale = new(OpeningSize, OpeningSize, 1) }) { box.anim },
            new SceneObject("Opening", (RectTransform)box.rewardItemMoveBeginPos),
            new CurveTemplate
            {
                animX = Resources.Load<Curve>("smooth"),
                animY = Resources.Load<Curve>("hop-over"),
                info = { duration = 0.7f, autoDestroy = false },
            },
        };
    }
}
