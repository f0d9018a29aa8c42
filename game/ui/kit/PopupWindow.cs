namespace Velvet.Ui;

/// <summary>A card with a ribbon across its upper edge and a round close button at its corner.</summary>
public sealed class PopupWindow : Part
{
    /// <summary>How wide the ribbon is, if that leaves enough of the card at its sides.</summary>
    private const float RibbonWidth = 672;

    /// <summary>How far it stays away from the sides: on a wide card its tails and the close button lie side by side.</summary>
    private const float LeastInset = 96, MostInset = 144;
    private const float RibbonRise = 64;
    private const float Margin = 46;

    /// <summary>From one row of the contents to the next.</summary>
    internal const float Spacing = 34;

    private SceneObject? above;
    private Ribbon? ribbon;
    private PushButton? close;

    public PopupWindow(string name, RectTransform place) : base(name, place) =>
        Add(new Panel("Card", "kit/card", Face) { new CellSize { IsLeftOut = true } });

    /// <summary>Contents stand one below the other across the card, which is as high as they need.</summary>
    public PopupWindow(string name, float width, float y = 0) : this(name, RectTransform.At(0, y, width, 0))
    {
        Add(new FitContent { Width = false });
        Add(new Column { SizesCells = true, Stretches = true, Spacing = Spacing, Align = Alignment.UpperCenter, Padding = new(Margin, 60, Margin, 126) });
    }

    /// <summary>The card itself, which can end above what comes last.</summary>
    public RectTransform Face { get; } = new RectTransform().Fill();

    /// <summary>What looks over the upper edge, from behind the card: places count from the middle of that edge.</summary>
    public SceneObject Above
    {
        get
        {
            if (above is not null) return above;
            Add(above = new("Above", RectTransform.Pinned(Alignment.UpperCenter, 0, 0, 0, 0)) { new CellSize { IsLeftOut = true } });
            above.Transform.MoveFirst();
            return above;
        }
    }

    /// <summary>Warm light turns behind the card.</summary>
    public bool HasLight { init { if (value) Above.Add(new Aura("Light", 0, -180, size: 1.5f)); } }

    public Ribbon Ribbon
    {
        get
        {
            if (ribbon is not null) return ribbon;
            var place = new RectTransform
            {
                AnchorMin = new(0, 1),
                AnchorMax = Vector2.One,
                Pivot = new(0.5f, 1),
                SizeDelta = new(-2 * Math.Clamp((Rect.Width - RibbonWidth) / 2, LeastInset, MostInset), Ribbon.Height),
                AnchoredPosition = new(0, RibbonRise),
            };
            Add(ribbon = new("Title", place, hasTails: true) { new CellSize { IsLeftOut = true } });
            close?.Rect.MoveLast();
            return ribbon;
        }
    }

    public string Title { get => ribbon?.Label.Text ?? ""; set => Ribbon.Label.Text = value; }
    public TextKey TitleKey { set => Ribbon.Label.Show(value); }

    /// <summary>The button stands there from the moment that it is asked for.</summary>
    public PushButton CloseButton
    {
        get
        {
            if (close is null)
                Add(close = new("Close", ButtonLook.Close, RectTransform.Pinned(Alignment.UpperRight, 28, 38, 110, 110))
                {
                    new CellSize { IsLeftOut = true },
                });
            return close;
        }
    }

    /// <summary>Adds the lower end, which comes last of all, with its parts one below the other. Until then the card ends above it.</summary>
    public void AddLast(params SceneObject[] parts)
    {
        var end = new SceneObject("Last", new RectTransform())
        {
            new Latecomer { Card = Face },
            new Column { SizesCells = true, Stretches = true, Spacing = Spacing, Align = Alignment.UpperCenter },
        };
        foreach (var part in parts) end.Add(part);
        Add(end);
    }
}
