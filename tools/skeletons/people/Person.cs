using System.IO;

namespace Velvet.Tools.Skeletons;

/// <summary>
/// Somebody whom the heroine talks to, seen down to the waist. The groups of the drawing are the slots;
/// one such as "eyes-happy" is what its slot shows in a mood, one such as "with-zip" is worn with the skin "zip". The moods are animations.
/// </summary>
public sealed class Person(string file) : Family
{
    private const string Folder = "content/skeletons/people";
    private const float Width = 900, Height = 1200;
    private const string Usual = "neutral";

    private static readonly string[] Moods = [Usual, "happy", "surprised", "sad"];

    private static readonly string[] OnBody = ["behind", "body", "signora"];

    private readonly string name = Path.GetFileNameWithoutExtension(file);

    /// <summary>Everybody who has a drawing.</summary>
    public static IEnumerable<Person> All => Directory.GetFiles(Path.Combine(Repository.Root, Folder), "*.svg").Order().Select(file => new Person(file));

    public override string Page => "Characters/" + name;

    public override IReadOnlyList<string> Drawings => [$"{Folder}/{name}.svg"];

    public override IEnumerable<Rig> Make()
    {
        var drawing = Drawing.Load(file, name + "/");
        var rig = new Rig($"Characters/{char.ToUpperInvariant(name[0])}{name[1..]}", Width / 2, Height, Width, Height);
        var (head, mouth) = (drawing["head"], drawing["mouth-" + Usual]);
        rig.Bone("root", null, Width / 2, Height);
        rig.Bone("stand", "root", Width / 2, Height);
        rig.Bone("body", "stand", Width / 2, Height);
        rig.Bone("head", "body", head.X + head.Width / 2f, head.Y + head.Height);
        rig.Bone("mouth", "head", mouth.X + mouth.Width / 2f, mouth.Y + mouth.Height * 0.2f);

        var slots = new HashSet<string>();
        foreach (var (group, part) in drawing.Groups)
        {
            var words = group.Split('-');
            if (words[0] == "with")
            {
                rig.Slot(group, "body", group);
                rig.Skin(words[1]).Region(group, part);
                continue;
            }
            var (slot, shape) = drawing.Has($"{words[0]}-{Usual}") ? (words[0], words[1]) : (group, null);
            if (slots.Add(slot)) rig.Slot(slot, OnBody.Contains(slot) ? "body" : slot == "mouth" ? slot : "head", shape ?? "");
            rig.Skin().Region(slot, part, shape);
        }

        foreach (var mood in Moods) rig.Animation("mood-" + mood, a => Feel(a, mood, [.. slots.Where(slot => drawing.Has($"{slot}-{mood}"))]));
        Gestures(rig, "stand");
        return [rig];
    }

    /// <summary>What whoever speaks in a story does besides showing a mood: it is played on top of that.</summary>
    internal static void Gestures(Rig rig, string stand)
    {
        rig.Animation(
            "talk",
            a =>
                a.Scale(
                    "mouth",
                    (0, 1, 1),
                    (0.08f, 0.97f, 1.28f),
                    (0.17f, 1.02f, 0.92f),
                    (0.26f, 0.95f, 1.36f),
                    (0.36f, 1.02f, 0.95f),
                    (0.44f, 0.98f, 1.2f),
                    (0.54f, 1, 1)));
        rig.Animation("hop", a => a.Move(stand, (0, 0, 0), (0.1f, 0, 14), (0.22f, 0, 0), (0.28f, 0, 3), (0.34f, 0, 0)));
        rig.Animation("sink", a => a.Move(stand, (0, 0, 0), (0.35f, 0, -10), (1.1f, 0, -8), (1.6f, 0, 0)));
    }

    /// <summary>At rest in a mood: breathing, a head that is never quite still, and blinks, for each at moments of their own.</summary>
    private void Feel(Movement a, string mood, string[] faces)
    {
        const float seconds = 8;
        var own = name.Sum(letter => letter) % 10 / 10f;
        foreach (var face in faces.Where(face => face != "eyes")) a.Show(face, (0, mood));
        var blinks = new[] { 1 + own, 4.2f + own, 4.5f + own };
        a.Show("eyes", [(0, mood), .. blinks.SelectMany(t => new (float, string?)[] { (t, "blink"), (t + 0.12f, mood) })]);
        a.Breathe("body", seconds, 2, 0.008f);
        a.Sway("head", mood == "happy" ? 2 : 1.3f, seconds, mood == "happy" ? 2 : 1, own);
    }
}
