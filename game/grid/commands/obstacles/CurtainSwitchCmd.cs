/*
 * Flips all curtains at Start, model first and then view, and stays active until more than
 * SwitchTime has passed.
 */
namespace Velvet.GridCore;

/// <summary>Opens the closed curtains and closes the open ones.</summary>
public sealed class CurtainSwitchCmd(IReadOnlyList<CurtainModel> curtains) : BaseCommand
{
    private const float SwitchTime = 1;

    private float passedTime;

    public override void Start()
    {
        foreach (var curtain in curtains)
        {
            // Changes even without a view; a curtain listed twice would end as it began.
            curtain.isOpen = !curtain.isOpen;
            GridView?.GetCurtain(curtain)?.SwitchState();
        }
    }

    public override void Update(float deltaTime)
    {
        passedTime += deltaTime;
        if (passedTime > SwitchTime) Done();
    }
}
