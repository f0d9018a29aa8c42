/*
 * Gives the shared amount counter what is particular to gold: the model key, the number read from
 * the user, the arrival animation and the sound.
 */
using JxCore;
using Velvet.Skeletons;

namespace Velvet.Ui;

/// <summary>The gold of the map's player.</summary>
[Plays("Effects/Skel/Gold", Arrived)]
public sealed class GoldPropertyView : AmountPropertyView
{
    private const string Arrived = "gold_arrived";

    protected override ModelPropKey Key => ModelPropKey.UserCash;
    protected override string Arrival => Arrived;

    protected override int AmountOf(UserModel user) => user.Cash;
    protected override void PlaySound() => SoundManager_N.Instance?.GainCoins();
}
