namespace Velvet.ChipCore;

/// <summary>What the effects of blocks are made of. They play whenever they are switched on, so a pool can hand them out again and again.</summary>
public static class EffectPictures
{
    private const float Half = BoardManager.slotoffset / 2;

    /// <summary>Pictures that a clip moves, and particles.</summary>
    public static SceneObject Acted(Clip? clip, params SceneObject[] parts)
    {
        var effect = new SceneObject("Effect");
        if (clip is not null) effect.Add(new ClipPlayer { Clips = [clip], StartsByItself = true });
        foreach (var part in parts) effect.Add(part);
        return effect;
    }

    /// <summary>A picture that stands on the ground of its cell: it is squashed downwards.</summary>
    public static SceneObject Standing([Names<Sprite>("chip/")] string picture, string name = "Look", int order = 0) =>
        new(name, new Transform { LocalPosition = new(0, -Half) }) { Drawn(picture, new(0, Half), order) };

    /// <summary>A picture that turns and grows about the middle of its cell.</summary>
    public static SceneObject Floating([Names<Sprite>("chip/")] string picture, string name = "Look", int order = 0) =>
        new(name) { Drawn(picture, default, order) };

    /// <summary>A picture of a cell's size. Places count from the middle of the cell.</summary>
    public static SceneObject Drawn([Names<Sprite>("chip/")] string picture, Vector3 at, int order = 0, float size = 1)
    {
        var scale = ChipLooks.Scale * size;
        return new("Picture", new Transform { LocalPosition = at, LocalScale = new(scale, scale, 1) })
        {
            new SpriteRenderer { Sprite = Resources.Picture("chip/" + picture), SortingLayer = ChipLooks.EffectLayer, SortingOrder = order },
        };
    }

    /// <summary>Particles of a family in a colour and a shape; a cell is one unit of them.</summary>
    public static SceneObject Burst(
        [Names<ParticleEffect>] string family, string tint, [Names<Sprite>] string shape = "effects/circle", float size = 1, int order = 5)
    {
        var burst = new EffectPart(family) { Tint = Color.Hex(tint), Picture = shape, Size = BoardManager.slotoffset * size }.Build("Burst");
        foreach (var layer in burst.GetAllBelow<ParticleSystem>(inactiveToo: true))
            (layer.SortingLayer, layer.SortingOrder) = (ChipLooks.EffectLayer, layer.SortingOrder + order);
        return burst;
    }
}
