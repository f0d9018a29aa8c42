namespace Velvet.ChipCore;

/// <summary>A rainbow at work: it glows in its cell, hums, and nothing falls until it is over.</summary>
public abstract class RainbowMixEffect : BombMixEffect
{
    private SceneObject? glow;
    private Voice? hum;

    public override void OnDespawned()
    {
        base.OnDespawned();
        Fade();
        Hush();
    }

    /// <summary>Lights up where it stands and stops all falling.</summary>
    private protected void Light()
    {
        glow = SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.RainbowBombUse).ShowAt(Transform.Position);
        if (glow is not null) glow.Transform.LocalScale = baseScale;
        GameMain.main.EventCounter();
        HoldsFalling = true;
    }

    private protected void Hum()
    {
        hum = SoundSFX.Play(SFXIndex.RainbowBombLoop, true, 0);
        SoundSFX.Play(SFXIndex.RainbowBombStart, false, 0);
    }

    private protected void EndHum()
    {
        Hush();
        SoundSFX.Play(SFXIndex.RainbowBombEnd, false, 0);
    }

    /// <summary>Lets everything fall again and leaves its cell.</summary>
    private protected void End(Slot cell)
    {
        HoldsFalling = false;
        ParentRemove();
        Blast.Score(cell, ScoreType.Match3);
        Fade();
        Leave();
    }

    private void Hush()
    {
        hum?.Stop();
        hum = null;
    }

    private void Fade()
    {
        SpawnPool.Despawn(glow);
        glow = null;
    }
}
