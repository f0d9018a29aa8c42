namespace Velvet.Desktop.Developer;

/// <summary>As long as its page is open, a guest has the game in place of the player.</summary>
internal sealed class GuestOfPage : Component
{
    private readonly GuestPlayer guest;

    public GuestOfPage(int level) => guest = new(level);

    protected override void OnDestroyed() => guest.Leave();
}
