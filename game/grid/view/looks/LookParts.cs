using MySkel;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>What templates of the board are put together from. Places are those of the drawings, a hundred units a cell.</summary>
internal static class LookParts
{
    /// <summary>How wide a cell is on a skeleton, in units of the world.</summary>
    public const float Cell = 1.64f;

    /// <summary>Brings a skeleton to the size of its cell.</summary>
    public const float InCell = 0.61f;

    /// <summary>A skeleton that comes to rest and fidgets.</summary>
    public static SceneObject NewSkeleton(string name, [Names<SkeletonDataAsset>] string skeleton, string skin = "", [Names<Animation>] string rest = "still") => new(name)
    {
        new MySkeletonAnimation { skeletonDataAsset = Resources.Load<SkeletonDataAsset>(skeleton), initialSkinName = skin, AnimationName = rest, loop = true },
        new MeshRenderer(),
        new Blinking(),
        new Fidgeting(),
    };

    /// <summary>A piece that is its own view: the skeleton hangs below it, where jumps and shakes move it.</summary>
    public static SceneObject NewPiece(Component view, SceneObject body, params ReadOnlySpan<SceneObject> parts)
    {
        foreach (var part in parts) body.Add(part);
        return new("Piece") { view, body };
    }

    /// <summary>Hangs a part where it stands in a drawing of so many rows, in front of the rest.</summary>
    public static SceneObject At(float x, float y, int rows, SceneObject part, float scale = 1) =>
        new(
            part.Name + "Place",
            new Transform { LocalPosition = new((x - 50) / 100 * Cell, (rows * 100 - 50 - y) / 100 * Cell, -0.01f), LocalScale = new(scale, scale, 1) })
        {
            part,
        };

    /// <summary>A picture of so many cells across.</summary>
    public static SceneObject NewPicture(string name, [Names<Sprite>] string picture, float cells = 1, float turn = 0)
    {
        var sprite = Resources.Picture(picture);
        var scale = cells / sprite.Size.X;
        return new(name, new Transform { LocalScale = new(scale, scale, 1), LocalAngles = new(0, 0, turn) }) { new SpriteRenderer { Sprite = sprite } };
    }

    /// <summary>For templates that are put on the board at their own size.</summary>
    public static SceneObject Sized(SceneObject part, float size = InCell)
    {
        part.Transform.LocalScale = new(size, size, 1);
        return new("Sized") { part };
    }
}
