namespace Velvet.Tools.Skeletons;

/// <summary>What players are given: things that turn in the air, the box they come in, and praise.</summary>
public sealed partial class Rewards : Family
{
    /// <summary>How thick a turning thing looks from its side.</summary>
    private const float Thickness = 26;

    private const int Slices = 12;

    /// <summary>Seen from the side slices stay so wide that they join into a rim.</summary>
    private const float Narrowest = 0.08f;

    public override string Page => "Effects/Skel/rewards";

    public override IEnumerable<Rig> Make()
    {
        var parts = Drawing.Parse($"""<svg xmlns="http://www.w3.org/2000/svg" width="260" height="260" viewBox="0 0 260 260">{Tokens}{Ray}</svg>""", "reward/");
        return
        [
            Arriving("gold_arrived", Turner("Effects/Skel/Gold", parts["coin"], parts["coin-edge"])),
            Turner("Effects/Skel/Gold2", parts["coin"], parts["coin-edge"]),
            Arriving("star_arrived", Turner("Effects/Skel/Star", parts["star"], parts["star-edge"])),
            Gem("Effects/Skel/Gem", parts),
            GiftBox(),
            PraiseLight(parts["ray"]),
            PraiseStars(parts["star"]),
        ];
    }

    /// <summary>A flat thing that spins about its upright axis; slices behind its face make it thick.</summary>
    private static Rig Turner(string path, Part face, Part edge)
    {
        var rig = new Rig(path, 130, 130, 260, 260);
        rig.Bone("root", null, 130, 130);
        rig.Bone("body", "root", 130, 130);
        for (var i = 0; i < Slices; i++)
        {
            rig.Bone($"slice{i}", "body", 130, 130);
            rig.Slot($"slice{i}", $"slice{i}");
            rig.Skin().Region($"slice{i}", edge);
        }

        rig.Bone("face", "body", 130, 130);
        rig.Slot("face", "face");
        rig.Slot("flash", "face", null, blend: "additive");
        rig.Skin().Region("face", face);
        rig.Skin().Region("flash", face);

        rig.Animation("still", a => Spin(a, 2.4f));
        rig.Animation("turn", a => Spin(a, 1.2f));
        rig.Animation("show", a =>
        {
            Spin(a, 0.8f);
            Appear(a);
        });
        return rig;
    }

    /// <summary>The coin or star of a counter is pushed by those that land on it.</summary>
    private static Rig Arriving(string name, Rig icon)
    {
        icon.Animation(name, a =>
        {
            Spin(a, 0.6f);
            a.Scale("root", (0, 1, 1), (0.08f, 1.3f, 0.85f), (0.2f, 0.9f, 1.2f), (0.34f, 1.08f, 0.95f), (0.5f, 1, 1));
        });
        return icon;
    }

    /// <summary>Swells out of nothing and rises a little, in 0.8 seconds.</summary>
    private static void Appear(Movement a)
    {
        a.Scale("root", (0, 0.1f, 0.1f), (0.25f, 1.2f, 1.2f), (0.4f, 0.95f, 0.95f), (0.5f, 1, 1));
        a.Move("root", (0, 0, 0), (0.4f, 0, 70), (0.8f, 0, 0));
    }

    /// <summary>Half a turn, after which the thing looks as it did before.</summary>
    private static void Spin(Movement a, float seconds)
    {
        const int steps = 12;
        var turns = Enumerable.Range(0, steps + 1).Select(i => (Time: i * seconds / steps, Angle: i * MathF.PI / steps)).ToArray();
        for (var i = 0; i <= Slices; i++)
        {
            var depth = i / (float)Slices - 0.5f;
            var bone = i == Slices ? "face" : $"slice{i}";
            a.Scale(bone, [.. turns.Select(turn => (turn.Time, MathF.Max(MathF.Abs(MathF.Cos(turn.Angle)), Narrowest), 1f))]);
            a.Move(bone, [.. turns.SelectMany(turn => Aside(turn.Time, turn.Angle, depth * Thickness))]);
        }

        a.Show("flash", (0, "flash"));
        a.Tint("flash", (0, "FFFFFF00"), (seconds * 0.7f, "FFFFFF00"), (seconds * 0.85f, "FFFFFF70"), (seconds, "FFFFFF00"));
    }

    /// <summary>A slice lies to one side while the face turns away and to the other while the back turns in.</summary>
    private static IEnumerable<(float Time, float X, float Y)> Aside(float time, float angle, float depth)
    {
        var x = depth * MathF.Sin(angle);
        if (MathF.Abs(angle - MathF.PI / 2) > 0.01f) return [(time, angle < MathF.PI / 2 ? x : -x, 0)];
        return [(time - 0.002f, x, 0), (time, -x, 0)];
    }
}
