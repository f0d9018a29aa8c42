using System.Globalization;
using System.IO;

namespace VelvetEngine;

/// <summary>Many pictures on few pages. A page is read when the first of its pictures is asked for.</summary>
internal sealed class Atlas
{
    private readonly Dictionary<string, Region> regions = new(StringComparer.Ordinal);

    private Atlas() { }

    public IReadOnlyCollection<string> Names => regions.Keys;

    /// <summary>Reads an atlas text whose pages lie in a folder; a malformed one throws a <see cref="FormatException"/>.</summary>
    public static Atlas Read(string text, string folder)
    {
        var atlas = new Atlas();
        Page? page = null;
        Region? region = null;
        foreach (var line in text.Split('\n').Select(line => line.TrimEnd('\r')))
        {
            if (line.Length == 0) page = null;
            else if (page is null) page = new(Path.Combine(folder, line));
            else if (char.IsWhiteSpace(line[0])) region = atlas.regions[region!.Name] = region.With(line);
            else if (line.StartsWith("size: ", StringComparison.Ordinal)) page.Size = Numbers(line);
            else if (!Page.IsSetting(line)) region = atlas.regions[line] = new(line, page);
        }
        return atlas;
    }

    public Sprite? Find(string name) => regions.GetValueOrDefault(name)?.ToSprite();

    private static int[] Numbers(string line) =>
        [.. line[(line.IndexOf(':') + 1)..].Split(',').Select(number => int.Parse(number, NumberStyles.Integer, CultureInfo.InvariantCulture))];

    /// <summary>One picture file; its texture lives as long as a sprite holds it.</summary>
    private sealed class Page(string file)
    {
        private readonly WeakReference<Texture?> texture = new(null);

        public int[] Size { get; set; } = [1, 1];

        public static bool IsSetting(string line) => line.Split(':')[0] is "format" or "filter" or "repeat";

        public Texture Texture
        {
            get
            {
                if (texture.TryGetTarget(out var known)) return known;
                var name = Path.GetFileNameWithoutExtension(file);
                // Without pixels the texture shows the mark for missing pictures.
                var found = Texture.FromFile(name, file, isAsShown: true) ?? new Texture(name, Size[0], Size[1]);
                texture.SetTarget(found);
                return found;
            }
        }
    }

    /// <summary>A picture's place on its page, in pixels from the upper left.</summary>
    private sealed record Region(string Name, Page Page)
    {
        private int[] Place { get; init; } = [0, 0];
        private int[] Size { get; init; } = [0, 0];
        private int[]? FullSize { get; init; }
        private int[] Trim { get; init; } = [0, 0];
        private int[] Split { get; init; } = [0, 0, 0, 0];

        public Region With(string line) => line.Split(':')[0].Trim() switch
        {
            "xy" => this with { Place = Numbers(line) },
            "size" => this with { Size = Numbers(line) },
            "orig" => this with { FullSize = Numbers(line) },
            "offset" => this with { Trim = Numbers(line) },
            "split" => this with { Split = Numbers(line) },
            _ => this,
        };

        public Sprite ToSprite()
        {
            if (Place[0] < 0 || Place[1] < 0 || Place[0] + Size[0] > Page.Size[0] || Place[1] + Size[1] > Page.Size[1])
                throw new FormatException("it lies outside of its page");
            var full = FullSize ?? Size;
            return new(Path.GetFileName(Name), Page.Texture, new(Place[0], Page.Size[1] - Place[1] - Size[1], Size[0], Size[1]))
            {
                Path = Name,
                FullSize = new(full[0], full[1]),
                Trim = new(Trim[0], Trim[1]),
                Border = new(Split[0], Split[3], Split[1], Split[2]),
            };
        }
    }
}
