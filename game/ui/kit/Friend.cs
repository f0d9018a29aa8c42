using Velvet.Skeletons;

namespace Velvet.Ui;

/// <summary>A jelly of the boards that looks on: it breathes and blinks.</summary>
public sealed class Friend : Part
{
    private const float DrawnSize = 164;

    /// <param name="name">Its name.</param>
    /// <param name="skin">Its colour, from "brick1_0" to "brick7_0".</param>
    /// <param name="place">Its middle and size.</param>
    public Friend(string name, string skin, RectTransform place) : base(name, place)
    {
        var scale = place.Width / DrawnSize;
        Add(new SceneObject("Jelly", new RectTransform { LocalScale = new(scale, scale, 1) })
        {
            new MySkeletonGraphic
            {
                skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Level/Elements/SkelBrick"),
                initialSkinName = skin,
                startingAnimation = "still",
                startingLoop = true,
                TakesTouches = false,
            },
            new Blinking(),
        });
    }
}
