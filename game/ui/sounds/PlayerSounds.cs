using System.Runtime.CompilerServices;

namespace Velvet.Ui;

/// <summary>Lets be heard what comes to the player and what goes.</summary>
internal static class PlayerSounds
{
    [ModuleInitializer]
    internal static void Listen() => UserModel.Heard += static moment =>
    {
        if (SoundManager_N.Instance is not { } sounds) return;
        if (moment is PlayerMoment.LifeGained) sounds.GainLife();
        else if (moment is PlayerMoment.CoinsSpent) sounds.SpendCoins();
        else sounds.SpendStar();
    };
}
