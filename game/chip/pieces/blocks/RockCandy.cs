namespace Velvet.ChipCore;

/// <summary>The layers of rock candy below the chip of a cell. Without any it is hidden, and the cell keeps it.</summary>
public sealed class RockCandy : Component
{
    /// <summary>Seconds in which a layer comes or goes.</summary>
    public float effSpeed = 0.5f;

    /// <summary>Shows the layer that is changing.</summary>
    public SpriteRenderer effSr = null!;
    public SpriteRenderer sr = null!;

    /// <summary>One for each number of layers.</summary>
    public List<Sprite> sprites = [];
    public int level;

    private Tween change;

    /// <summary>How many layers there are; setting it shows the change.</summary>
    public int Level
    {
        get => level;
        set
        {
            var before = level;
            level = int.Min(value, sprites.Count);
            change.Kill(toEnd: true);
            ShowStill();
            if (level > before) Grow(before);
            else if (level < before) Shrink(before);
        }
    }

    /// <summary>Takes a layer away and tells whether it was the last one.</summary>
    public bool Crush()
    {
        if (level < 1) return false;
        Level--;
        if (level > 0) return false;
        GameMain.main.DecreaseCollect(CollectBlockType.RockCandy, true);
        return true;
    }

    public void Remove()
    {
        if (level > 0) Level = 0;
    }

    public void Fill() => Level++;

    private Sprite? PictureOf(int layers) => layers > 0 ? sprites[layers - 1] : null;

    private void ShowStill()
    {
        (sr.Sprite, sr.Enabled, effSr.Sprite) = (PictureOf(level), level > 0, null);
        Transform.LocalScale = effSr.Transform.LocalScale = Vector3.One;
    }

    private void Grow(int before)
    {
        if (before == 0)
        {
            Transform.LocalScale = Vector3.Zero;
            Change(Transform, 1);
            return;
        }
        sr.Sprite = PictureOf(before);
        effSr.Sprite = PictureOf(level);
        effSr.Transform.LocalScale = Vector3.Zero;
        Change(effSr.Transform, 1);
    }

    private void Shrink(int before)
    {
        effSr.Sprite = PictureOf(before);
        Change(effSr.Transform, 0);
    }

    private void Change(Transform layer, float size) => change = Tween.Scale(layer, size, effSpeed).Then(ShowStill);
}
