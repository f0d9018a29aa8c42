namespace Velvet.Developer;

/// <summary>Plays what falls from a plant: the effect below its object.</summary>
public sealed class csEffPlant : Component
{
    private ParticleSystem? ps_eff;

    public void playEff() => ps_eff?.Restart();

    protected override void OnFirstFrame()
    {
        List<ParticleSystem> found = [];
        Owner.GetAllBelow(found, inactiveToo: true);
        ps_eff = found.FirstOrDefault();
    }
}
