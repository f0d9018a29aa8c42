using System.Runtime.CompilerServices;

namespace Velvet.Services;

/// <summary>
/// Marks a question of an outside service: nothing comes by itself until it is answered. The back key answers it as its cross does, and nothing behind it
/// hears of that.
/// </summary>
public sealed class ServiceQuestion : Component
{
    public required Action Dismiss { get; init; }

    private static bool IsAsked => World.First<ServiceQuestion>() is not null;

    [ModuleInitializer]
    internal static void TakeAttention()
    {
        Attention.Others.Add(static () => IsAsked);
        BackKey.Blockers.Add(static () => World.First<AdvertScreen>() is not null || IsAsked);
    }

    protected override void OnFrame()
    {
        if (Pointer.Pressed(Key.Escape)) Dismiss();
    }
}
