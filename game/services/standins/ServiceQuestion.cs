using System.Runtime.CompilerServices;
namespace Velvet.Services;

/// <summary>Marks a question of an outside service. The back key answers it as its cross does, and nothing behind it hears of that.</summary>
public sealed class ServiceQuestion : Component
{
    public required Action Dismiss { get; init; }

    [ModuleInitializer]
    internal static void TakeBackKey() => BackKey.Blockers.Add(static () => World.First<AdvertScreen>() is not null || World.First<ServiceQuestion>() is not null);

    protected override void OnFrame()
    {
        if (Pointer.Pressed(Key.Escape)) Dismiss();
    }
}
