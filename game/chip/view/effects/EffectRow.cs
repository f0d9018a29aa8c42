/*
 * Builds an effect as a small scene tree: the root holds Look, scaled to the size of a cell, and
 * Look holds the parts. Parts with a positive After begin switched off, and a clip that starts by
 * itself switches each on at its time.
 */
namespace Velvet.ChipCore;

/// <summary>An effect of the board: parts that play together, each at its time.</summary>
internal sealed record EffectRow(string Name, params EffectPart[] Parts)
{
    public SceneObject Build()
    {
        var look = new SceneObject("Look", new Transform { LocalScale = new(BoardManager.slotoffset, BoardManager.slotoffset, 1) });
        // Lasts until the latest part begins. Max throws on an empty list, so a row needs at least
        // one part.
        var start = new Clip("Start", Parts.Max(static part => part.After));
        for (var i = 0; i < Parts.Length; i++)
        {
            var part = Parts[i].Build($"Part {i + 1}");
            // Each part is raised by ten more orders than the one before, the third by 20, while
            // its layers keep their order among themselves.
            foreach (var system in part.GetAllBelow<ParticleSystem>())
                (system.SortingLayer, system.SortingOrder) = (ChipLooks.EffectLayer, system.SortingOrder + 10 * i);
            look.Add(part);
            if (Parts[i].After <= 0) continue;
            part.Active = false;
            start.Show("Look/" + part.Name, (0, false), (Parts[i].After, true));
        }
        var effect = new SceneObject(Name) { look };
        if (start.Length > 0) effect.Add(new ClipPlayer { Clips = { start }, StartsByItself = true });
        return effect;
    }
}
