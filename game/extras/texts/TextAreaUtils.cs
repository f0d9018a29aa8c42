namespace Velvet.Extras;

public static class TextAreaUtils
{
    /// <summary>The height that a label of this width needs for a text. It can be made as high at once.</summary>
    public static float SetHeightOfText(SceneObject goTextObject, string myString, bool autoResizeRect)
    {
        var height = goTextObject.Get<Label>()!.Measure(myString).Y;
        var rect = (RectTransform)goTextObject.Transform;
        if (autoResizeRect) rect.Size = rect.Size.WithY(height);
        return height;
    }
}
