namespace Velvet.Actions;

/// <summary>Visibility, opacity, colour and particle size of whatever an object carries. A missing object has none and takes none.</summary>
public static partial class JxActionExtension
{
    private const string ColorValue = "_Color";

    /// <summary>What is read from a renderer and written back to it.</summary>
    private static readonly MaterialValues Scratch = new();

    /// <summary>The object has a renderer of its own, and it is switched on.</summary>
    public static bool getVisible(this SceneObject? target) => RendererOf(target) is { Enabled: true };

    public static void setVisible(this SceneObject? target, bool curVis)
    {
        if (RendererOf(target) is { } renderer) renderer.Enabled = curVis;
    }

    /// <summary>The opacity of the first that the object has: fade group, image, sprite, or a material with a colour.</summary>
    public static float getOpacity(this SceneObject? target)
    {
        if (target == null) return 0;
        if (target.Get<FadeGroup>() is { } group) return group.Alpha;
        if (target.Get<Image>() is { } image) return image.Color.A;
        return RendererOf(target) is SpriteRenderer sprite ? sprite.Color.A : target.getColor().A;
    }

    public static float getOpacity(this Transform? target) => target == null ? 0 : target.Owner.getOpacity();
    public static float getOpacity(this Label? text) => text == null ? 0 : text!.Color.A;

    /// <summary>Sets the opacity of a fade group or an image and leaves the children to it; otherwise of the renderers here and below.</summary>
    public static void setOpacity(this SceneObject? target, float curA)
    {
        if (target == null) return;
        if (target.Get<FadeGroup>() is { } group)
        {
            group.Alpha = curA;
            return;
        }
        if (target.Get<Image>() is { } image)
        {
            image.Color = image.Color.WithA(curA);
            return;
        }
        SetRendererOpacity(target, curA);
        foreach (var child in target.Transform.Children) child.Owner.setOpacity(curA);
    }

    public static void setOpacity(this Transform? target, float curA)
    {
        if (target != null) target.Owner.setOpacity(curA);
    }

    public static void setTextOpacity(this SceneObject? obj, float curA)
    {
        if (obj != null) obj!.Get<Label>().setTextOpacity(curA);
    }

    public static void setTextOpacity(this Label? text, float curA)
    {
        if (text != null) text!.Color = text.Color.WithA(curA);
    }

    /// <summary>The colour that the renderer multiplies with; transparent black without a renderer.</summary>
    public static Color getColor(this SceneObject? target)
    {
        if (RendererOf(target) is not { } renderer) return default;
        renderer.GetValues(Scratch);
        var color = Scratch.Has(ColorValue) ? Scratch.Get(ColorValue) : renderer.SharedMaterial.Get(ColorValue);
        return new(color.X, color.Y, color.Z, color.W);
    }

    /// <summary>Tints all materials of the renderer, for this renderer alone.</summary>
    public static void setColor(this SceneObject? target, Color curColor)
    {
        if (RendererOf(target) is not { } renderer) return;
        renderer.GetValues(Scratch);
        Scratch.Set(ColorValue, curColor);
        renderer.SetValues(Scratch);
    }

    /// <summary>Makes the renderers here and below transparent.</summary>
    public static void Hide(this SceneObject? target)
    {
        if (target == null) return;
        SetRendererOpacity(target, 0);
        foreach (var child in target.Transform.Children) child.Owner.Hide();
    }

    /// <summary>The start size of the object's own particles, else the first one above 0 below it, else -1.</summary>
    public static float GetParticleStartSize(this SceneObject? target)
    {
        if (target == null) return -1;
        if (target.Get<ParticleSystem>() is { } own) return own.StartSize;
        foreach (var child in target.Transform.Children)
            if (child.Owner.GetParticleStartSize() is > 0 and var size) return size;
        return -1;
    }

    /// <summary>Sets the start size of all particles here and below.</summary>
    public static void SetParticleSize(this SceneObject? target, float size)
    {
        if (target == null) return;
        if (target.Get<ParticleSystem>() is { } own) own.StartSize = size;
        foreach (var child in target.Transform.Children) child.Owner.SetParticleSize(size);
    }

    /// <summary>The first renderer with a picture of its own: groups and canvases only gather those of others.</summary>
    private static Renderer? RendererOf(SceneObject? target)
    {
        if (target == null) return null;
        foreach (var component in target.Components)
            if (component is Renderer and not (SortingGroup or Canvas) && component != null) return (Renderer)component;
        return null;
    }

    private static void SetRendererOpacity(SceneObject target, float alpha)
    {
        if (RendererOf(target) is not { } renderer) return;
        if (renderer is SpriteRenderer sprite) sprite.Color = sprite.Color.WithA(alpha);
        else if (renderer.SharedMaterial.Has(ColorValue)) target.setColor(target.getColor().WithA(alpha));
    }
}
