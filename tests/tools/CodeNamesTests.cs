/*
 * Runs CodeNamesCheck over the test assembly itself and compares what it tells of Asking with a
 * fixed list. Nothing calls the methods of Asking: they are only there to be inspected, each
 * showing another way for a name to reach its use. Most names stand beside a correct one that must
 * not be told, so a new line in Asking may need a new line in the list.
 */
using System.Collections;
using System.Reflection;
using MySkel;
using Velvet.Assets;
using Velvet.Tools.Checks;

namespace Velvet.Tests;

public sealed class CodeNamesTests
{
    [Fact]
    public void EveryMisspeltNameInCodeIsToldWithItsPlace()
    {
        var faults = new CodeNamesCheck(Assembly.GetExecutingAssembly()).Run()
            .Where(static fault => fault.File.StartsWith(nameof(Asking))).Select(static fault => fault.ToString());
        Assert.Equal(
        [
            "Fault { File = Asking.Call, Message = There is no Animation \"flyy\" }",
            "Fault { File = Asking.Call, Message = There is no ParticleEffect \"confettti\" }",
            "Fault { File = Asking.Call, Message = There is no SceneObject \"Effects/Particle/Gold/Gold_arived\" }",
            "Fault { File = Asking.Call, Message = There is no SoundClip \"buton_press\" }",
            "Fault { File = Asking.Call, Message = There is no Sprite \"icons/gme\" }",
            "Fault { File = Asking.Call, Message = There is no Sprite \"kit/crad\" }",
            "Fault { File = Asking.Call, Message = There is no text \"button.plya\" }",
            "Fault { File = Asking.HandOn, Message = hands on \"name\", which needs the mark [Names<Sprite>] }",
            "Fault { File = Asking.Later, Message = There is no SoundClip \"tosat\" }",
            "Fault { File = Asking.Later, Message = hands on \"sound\", which needs the mark [Names<SoundClip>] }",
            "Fault { File = Asking.Rows, Message = There is no Curve \"jely\" }",
            "Fault { File = Asking.Table, Message = There is no Sprite \"pieces/straberry\" }",
        ], faults.Distinct().Order());
    }

    private static class Asking
    {
        /// <summary>
        /// The mark's prefix is put before each value, so "straberry" is looked up and told as
        /// "pieces/straberry".
        /// </summary>
        [Names<Sprite>("pieces/")]
        internal static readonly Dictionary<char, string> Table = new() { ['o'] = "orange", ['s'] = "straberry" };

        /// <summary>
        /// The call keeps the second name from being a constant, so "jely" stands nowhere as a
        /// literal and the check has to work out the value.
        /// </summary>
        internal static readonly Row[] Rows = [new(1, "pop-in"), new(2, "jel" + char.ToLowerInvariant('Y'))];

        internal static void Call(bool isOpen, AnimationState state)
        {
            Sounds.Play(isOpen ? "popup_open" : "buton_press");
            var picture = isOpen ? "icons/gem" : "icons/gme";
            _ = new PushButton("Buy", ButtonLook.Close, new()) { Icon = picture, Key = "button.plya" };
            foreach (var surface in new[] { "kit/card", "kit/crad" }) Resources.Picture(surface);
            state.SetAnimation(0, "flyy", false);
            ParticleEffect.Build("confettti");
            AssetUtility.InstantiatePrefab("Effects/Particle/Gold/Gold_arived");
        }

        /// <summary>
        /// The bodies of iterators and lambdas are compiled into methods of their own, yet both
        /// faults have to be told under Asking.Later.
        /// </summary>
        internal static IEnumerator Later(string sound)
        {
            yield return null;
            Sounds.Play(sound);
            var other = "tosat";
            MainThread.Post(() => Sounds.Play(other));
        }

        /// <summary>
        /// The whole name is unknown here, so the fault lies with the parameter: without a mark on
        /// it, callers' names could not be checked.
        /// </summary>
        internal static void HandOn(string name) => Resources.Picture("icons/" + name);
    }

    private sealed record Row(int Number, [Names<Curve>] string Curve);
}
