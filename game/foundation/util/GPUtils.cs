using System.Globalization;

namespace Velvet.Foundation;

/// <summary>Small helpers of flight paths and of the UI. What takes an object does nothing without one.</summary>
public static partial class GPUtils
{
    public static readonly ColorProvider colorProvider = new();
    public static readonly UIUtil uiUtil = new();

    public static void SetScale(Transform? transform, Vector3 scale)
    {
        if (transform != null) transform.LocalScale = scale;
    }

    public static void SetFill(Image? image, float fillAmount)
    {
        if (image != null) image.Fill = fillAmount;
    }

    public static void SetSprite(Image? image, Sprite? sprite)
    {
        if (image != null) image.Sprite = sprite;
    }

    public static void SetColor(Image? image, Color color)
    {
        if (image != null) image.Color = color;
    }

    public static void SetAlpha(Image? image, float alpha)
    {
        if (image != null) image.Color = image.Color.WithA(alpha);
    }

    public static void SetAlpha(FadeGroup? canvasGroup, float alpha)
    {
        if (canvasGroup != null) canvasGroup.Alpha = alpha;
    }

    /// <summary>An equal text leaves the label untouched.</summary>
    public static void ChangeText(Label? label, string text)
    {
        if (label != null && label.Text != text) label.Text = text;
    }

    public static void ChangeText(Label? label, long number) => ChangeText(label, number.ToString(CultureInfo.InvariantCulture));

    public static void Call(Action? action) => action?.Invoke();

    public static bool HasText(string? text) => !string.IsNullOrWhiteSpace(text);

    public static string FirstCharToUpper(string? s) => string.IsNullOrEmpty(s) ? "" : char.ToUpperInvariant(s[0]) + s[1..];

    public static bool isPartOfHierarchy(SceneObject? go) => go != null && go.Transform.Parent != null;

    /// <summary>The highest render layer of a mask; the last one for an empty mask.</summary>
    public static int ToLayer(int layerMask) => layerMask > 0 ? int.Log2(layerMask) : 31;

    public static void SetLayerRecursively(SceneObject? obj, int layer)
    {
        if (obj != null) obj.SetRenderLayer(layer);
    }

    /// <summary>The same by a mask, of which the highest layer counts.</summary>
    public static void SetLayerRecursively(SceneObject? obj, uint layerMask) => SetLayerRecursively(obj, ToLayer((int)layerMask));

    public static void CopyWorldTransform(Transform? from, Transform? to)
    {
        if (from == null || to == null) return;
        (to.Position, to.LocalScale, to.Rotation) = (from.Position, from.LocalScale, from.Rotation);
    }

    /// <summary>Swaps each element with any other one.</summary>
    public static void Shuffle<T>(IList<T> list)
    {
        for (var i = 0; i < list.Count; i++)
        {
            var other = RandomSource.Range(0, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    /// <summary>Fills the result with the elements of a, each as often as b has it.</summary>
    public static void Intersection<T>(IReadOnlyList<T> a, IReadOnlyList<T> b, List<T> resultIn)
    {
        resultIn.Clear();
        foreach (var x in a)
            foreach (var y in b)
                if (EqualityComparer<T>.Default.Equals(x, y)) resultIn.Add(x);
    }
}
