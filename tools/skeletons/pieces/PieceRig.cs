using System.Xml.Linq;

namespace Velvet.Tools.Skeletons;

/// <summary>
/// The recipe of a piece on the board of the house. Its skins are drawings; groups of these that move hang on joints. All pieces stand
/// on a "base" at their foot and have a "body" that shakes, a "halo" behind and a "flash" before them. Places are those of the drawing.
/// </summary>
internal sealed class PieceRig(string path, int columns = 1, int rows = 1)
{
    private const float Unit = PieceDrawing.Cell / 100;

    private static readonly Lazy<Part> Halo = new(() => PieceDrawing.Load("halo", [], hasShadow: false).Layers["body"]);

    private readonly List<(string Name, float X, float Y, string On)> joints = [];
    private readonly List<(string? Skin, PieceDrawing Drawing, string? Stage)> looks = [];
    private readonly List<(string Name, Action<Movement> Fill)> movements = [];
    private readonly List<string> hidden = [], shining = [], top = [];
    private readonly HashSet<string> called = [];
    private readonly List<Action<Rig>> finishes = [];

    /// <summary>Covers lie flat: without a shadow.</summary>
    public bool IsFlat { get; init; }

    /// <summary>Where the root stands; unless told otherwise the middle of the lower left cell.</summary>
    public (float X, float Y) Root { get; init; } = (50, rows * 100 - 50);

    private (float X, float Y) Middle => (columns * 50, rows * 50);

    /// <summary>Lets a group of the drawings move about a point of its own.</summary>
    public PieceRig Joint(string part, float x, float y, string on = "body")
    {
        joints.Add((part, x, y, on));
        return this;
    }

    /// <summary>Shows a drawing as a skin.</summary>
    public PieceRig Skin(string skin, string drawing, Action<XElement>? edit = null, string like = "")
    {
        looks.Add((skin, Load(drawing, edit, like), null));
        return this;
    }

    /// <summary>A drawing that is shown without a skin.</summary>
    public PieceRig Shown(string drawing) => Skin("default", drawing);

    /// <summary>Parts that lie before all others.</summary>
    public PieceRig OnTop(params string[] parts)
    {
        top.AddRange(parts);
        return this;
    }

    /// <summary>Parts that add their light to what lies behind.</summary>
    public PieceRig Shining(params string[] parts)
    {
        shining.AddRange(parts);
        return this;
    }

    /// <summary>Parts that only movements show.</summary>
    public PieceRig Hidden(params string[] parts)
    {
        hidden.AddRange(parts);
        return this;
    }

    /// <summary>A drawing that no skin shows, only movements.</summary>
    public PieceRig Also(string drawing, Action<XElement>? edit = null, string like = "")
    {
        looks.Add((null, Load(drawing, edit, like), null));
        return this;
    }

    /// <summary>What a skin becomes when a movement changes it to a stage of that name.</summary>
    public PieceRig Stage(string skin, string stage, string drawing)
    {
        looks.Add((skin, Load(drawing, null, ""), stage));
        return this;
    }

    /// <summary>A movement; it takes the place of the usual one of its name.</summary>
    public PieceRig Moves(string name, Action<Movement> fill)
    {
        movements.RemoveAll(movement => movement.Name == name);
        movements.Add((name, fill));
        return this;
    }

    /// <summary>What only this piece has, added last.</summary>
    public PieceRig Also(Action<Rig> finish)
    {
        finishes.Add(finish);
        return this;
    }

    public PieceRig Moves(Action<PieceRig> fill)
    {
        fill(this);
        return this;
    }

    /// <summary>Changes to a drawing, or to a stage of the skin, in the middle of a movement; null shows nothing any more.</summary>
    public void Change(Movement movement, params (float Time, string? Name)[] keys)
    {
        foreach (var layer in Layers) movement.Show(layer, [.. keys.Select(key => (key.Time, key.Name is null ? null : NameOn(layer, key.Name)))]);
    }

    private string? NameOn(string layer, string name)
    {
        var stages = looks.Where(look => look.Stage == name).ToList();
        if (stages.Count > 0) return stages.Exists(look => look.Drawing.Layers.ContainsKey(layer)) ? name : null;
        return Find(name).Layers.ContainsKey(layer) ? Called(name) : null;
    }

    /// <summary>The name by which movements show a drawing.</summary>
    public string Called(string drawing)
    {
        called.Add(drawing);
        return drawing;
    }

    public Rig Make()
    {
        var rig = new Rig(path, Root.X * Unit, Root.Y * Unit, columns * PieceDrawing.Cell, rows * PieceDrawing.Cell) { Unit = Unit };
        rig.Bone("root", null, Root.X, Root.Y);
        rig.Bone("base", "root", Middle.X, rows * 100 - 8);
        rig.Bone("body", "base", Middle.X, Middle.Y);
        rig.Bone("halo", "root", Middle.X, Middle.Y);
        rig.Bone("face", "body", Middle.X, Middle.Y);
        foreach (var (name, x, y, on) in joints) rig.Bone(name, on, x, y);
        foreach (var (name, (x, y)) in Eyes) rig.Bone(name, "face", x, y);

        rig.Slot("halo", "halo", null, blend: "additive");
        foreach (var layer in Layers) rig.Slot(layer, BoneOf(layer), hidden.Contains(layer) ? null : "", blend: shining.Contains(layer) ? "additive" : null);
        rig.Slot("flash", "body", null, blend: "additive");

        foreach (var (name, fill) in movements) rig.Animation(name, fill);
        foreach (var drawing in called.Select(Find))
            foreach (var layer in drawing.Layers.Keys) Show(rig.Skin(), drawing, layer, drawing.Name);
        foreach (var (skin, drawing, stage) in looks.Where(look => look.Skin is not null))
        {
            foreach (var layer in drawing.Layers.Keys) Show(rig.Skin(skin!), drawing, layer, stage);
            if (stage is null && drawing.Layers.TryGetValue("body", out var body)) rig.Skin(skin!).Region("flash", body)["color"] = "FFFFFF99";
        }

        var halo = rig.Skin().Region("halo", Halo.Value);
        (halo["x"], halo["y"]) = (0, 0);
        (halo["scaleX"], halo["scaleY"]) = (columns, rows);
        foreach (var finish in finishes) finish(rig);
        return rig;
    }

    /// <summary>All layers of all drawings, each as far to the front as it first stood.</summary>
    private List<string> Layers
    {
        get
        {
            if (layers is not null) return layers;
            layers = [];
            foreach (var drawing in looks.Select(look => look.Drawing))
            {
                var at = 0;
                foreach (var layer in drawing.Layers.Keys)
                {
                    var known = layers.IndexOf(layer);
                    if (known < 0) layers.Insert(known = at, layer);
                    else if (known < at) throw new InvalidOperationException($"{path}: \"{layer}\" lies further back in others than in {drawing.Name}.");
                    at = known + 1;
                }
            }
            return layers = [.. layers.Except(top), .. top];
        }
    }

    private List<string>? layers;

    /// <summary>Drawings have their eyes in different places, and each place gets a bone of its own.</summary>
    private Dictionary<string, (float X, float Y)> Eyes =>
        looks.SelectMany(look =>
            from layer in look.Drawing.Layers.Keys
            where layer.StartsWith("eye-")
            select (Eye: EyeOf(look.Drawing, layer), Place: look.Drawing.MiddleOf(layer)))
            .DistinctBy(eye => eye.Eye).ToDictionary(eye => eye.Eye, eye => eye.Place);

    private static string EyeOf(PieceDrawing drawing, string layer) =>
        FormattableString.Invariant($"{layer}-{drawing.MiddleOf(layer).X:0}-{drawing.MiddleOf(layer).Y:0}");

    private string BoneOf(string layer) => layer == "face" || joints.Exists(joint => joint.Name == layer) ? layer : layer.StartsWith("eye-") ? "face" : "body";

    private static void Show(Look skin, PieceDrawing drawing, string layer, string? name)
    {
        var part = drawing.Layers[layer];
        if (layer.StartsWith("eye-")) skin.Net(layer, part, 1, 1, (_, _) => [(EyeOf(drawing, layer), 1)], name);
        else skin.Region(layer, part, name);
    }

    private PieceDrawing Find(string name) => looks.First(look => look.Drawing.Name == name).Drawing;

    private PieceDrawing Load(string name, Action<XElement>? edit, string like) =>
        looks.Find(look => look.Drawing.Name == name).Drawing ?? PieceDrawing.Load(name, [.. joints.Select(joint => joint.Name)], !IsFlat, edit, like);
}
