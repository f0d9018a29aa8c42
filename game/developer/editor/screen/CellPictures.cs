/*
 * Draws one cell by filling each layer from a pool of images. ShowChanges works only on a stale
 * cell: it sets the used counts to zero, lets the methods for ground, panels, piece and ways take
 * images through Put, then switches off those left over. The field layer has to be set before Put
 * is called, as it picks the pool. Images are kept for later passes.
 */
using Velvet.BoardCore;
using static Velvet.Developer.EditorLook;

namespace Velvet.Developer;

/// <summary>What is seen of a cell in the editor: a picture or more in each layer, made when they are first needed.</summary>
internal sealed class CellPictures(EBoard cell, Plate[] rings, SceneObject[] layers)
{
    private const float PieceSize = 0.92f, GateSize = 0.6f, WaySize = 0.42f;
    private const float SquashTime = 0.12f;

    /// <summary>By <see cref="DROP_DIR"/>: how the arrow is turned, and where it stands on the cell.</summary>
    private static readonly (float Angle, Vector2 Place)[] Ways =
        [(0, new(0, 0.3f)), (180, new(0, -0.3f)), (90, new(-0.3f, 0)), (-90, new(0.3f, 0)), (0, Vector2.Zero)];

    private readonly List<Image>[] images = [.. layers.Select(static _ => new List<Image>())];
    private readonly int[] used = new int[layers.Length];
    private Caption? number;

    private EditorLayer layer;

    /// <summary>What was there when the stage was opened does not move.</summary>
    private bool isKnown;

    public void ShowChanges()
    {
        // The flag is cleared once the cell is taken up, so whoever changes the cell has to set
        // IsStale again for it to be redrawn.
        if (!cell.IsStale) return;
        cell.IsStale = false;
        Array.Clear(used);
        ShowGround();
        ShowPanels();
        ShowPiece();
        ShowWays();
        // Images keep their old active state until this point, which lets Put tell a picture that
        // was already there from one that comes back.
        for (var i = 0; i < images.Length; i++)
            for (var at = 0; at < images[i].Count; at++) images[i][at].Owner.Active = at < used[i];
        isKnown = true;
    }

    private void ShowGround()
    {
        layer = EditorLayer.Cells;
        foreach (var ring in rings) ring.Item.Active = cell.HasGround;
        if (cell.IsFull) Put(cell.INDEX % 2 == 0 ? "board/floor-a" : "board/floor-b");
        else if (cell[PanelSort.Default] is { m_PanelType: PanelType.Creator_Empty } inlet) Put(inlet.m_Image);
        else Put("workshop/dashes", 0.55f).Color = Color.Hex("A58CC8");
    }

    private void ShowPanels()
    {
        if (number is not null) number.Item.Active = false;
        for (var sort = PanelSort.Bottom; sort <= PanelSort.Top; sort++)
        {
            if (cell[sort] is not { } panel) continue;
            layer = EditorManager.LayerOf(panel);
            switch (panel.m_PanelType)
            {
                case PanelType.Stele: ShowStele(panel); break;
                case PanelType.ConveyerBelt: ShowBelt(); break;
                // The tree is drawn once, two by two, from its A cell; the cells of B, C and D add
                // nothing.
                case PanelType.JewelTree_A: PutLarge(panel.m_Image, 2, 2); break;
                case >= PanelType.JewelTree_B and <= PanelType.JewelTree_D: break;
                case PanelType.Warp_In or PanelType.Warp_Out: ShowWarp(panel); break;
                case PanelType.FoodArrive or PanelType.JellyBearStart: Put(panel.m_Image, GateSize, new(0, -0.2f)); break;
                default: Put(panel.m_Image); break;
            }
            if (panel is { m_PanelType: PanelType.Cracker or PanelType.Ring, Defence: (int)ColorType.Rnd }) MarkAny();
        }
    }

    private void ShowStele(PanelComp stele)
    {
        // PanelB_Value holds the index of the cell that draws the whole stele; its other cells
        // draw nothing.
        if (cell.PanelB_Value != cell.INDEX) return;
        var (columns, rows) = StelePanel.SizeOf((SteleType)stele.Defence);
        PutLarge(stele.m_Image, columns, rows);
    }

    private void ShowBelt()
    {
        var belt = cell.m_ConveyerBeltInfo;
        // As the arrow and the sides below show, 0 is left, 1 up, 2 right and 3 down, so opposite
        // sides are 2 apart: in at 0 and out at 2 is a straight belt to the right.
        var (from, to) = ((int)belt.Dir_In, (int)belt.Dir_Out);
        var isStraight = (from + 2) % 4 == to;
        // One corner picture serves both turns. From 0 to 3 it lies as it is; from 0 to 1 the 180
        // flips it about the x axis.
        Put(isStraight ? "board/conveyor-straight" : "board/conveyor-corner").Transform.LocalAngles =
            isStraight || (to + 1) % 4 == from ? new(0, 0, from * -90) : new(180, 0, from * 90);
        var arrow = Put("workshop/mark-right", 0.6f);
        (arrow.Color, arrow.Transform.LocalAngles) = (Color.Hex("FFC93A"), new(0, 0, 180 - 90 * to));
        if (belt.Type == ConveyerBeltType.Mid) return;
        // A belt's start is open where it comes in, its end where it goes out.
        var open = belt.Type == ConveyerBeltType.Start ? from : to;
        var side = new[] { new Vector2(-0.42f, 0), new(0, 0.42f), new(0.42f, 0), new(0, -0.42f) }[open];
        Put("workshop/plate", 0.16f, side).Color = belt.Type == ConveyerBeltType.Start ? Green : Pink;
    }

    private void ShowWarp(PanelComp warp)
    {
        Put(warp.m_Image);
        // Made for the first warp on this cell and then kept; ShowPanels hides it at the start of
        // each pass, and it is shown again only here.
        if (number is null) layers[(int)layer].Add(number = NewWords("Number", 26, EditorBoard.PlaceOf(cell), Alignment.Center, Color.White));
        number.Item.Active = true;
        number.Label.Text = $"{cell.PanelT_Value}";
    }

    private void ShowPiece()
    {
        layer = EditorLayer.Pieces;
        if (cell.Item_Comp is not { } piece) return;
        // AnyJelly stands for any colour by itself, so it is drawn smaller and gets no mark.
        Put(piece.m_Image, piece == CompManager.AnyJelly ? 0.7f : PieceSize);
        if (piece.m_ColorType == ColorType.Rnd && piece != CompManager.AnyJelly) MarkAny();
    }

    private void ShowWays()
    {
        layer = EditorLayer.Ways;
        if (!cell.IsFull) return;
        foreach (var from in Enum.GetValues<DROP_DIR>().Where(cell.Drop_EBoard.Shows))
        {
            // Ways is read by the value of the direction, so a further DROP_DIR needs an entry
            // there.
            var (angle, place) = Ways[(int)from];
            Put(CompManager.GetDropComp(from)!.m_Image, WaySize, place).Transform.LocalAngles = new(0, 0, angle);
        }
        layer = EditorLayer.Focus;
        if (cell.HasFocus) Put("workshop/focus");
    }

    /// <summary>Its colour is drawn anew for each game.</summary>
    private void MarkAny() => Put("workshop/jelly-any", 0.34f, new(0.3f, -0.3f));

    private void PutLarge([Names<Sprite>] string picture, int columns, int rows)
    {
        var place = (RectTransform)Put(picture).Transform;
        place.SizeDelta = new Vector2(columns, rows) * EditorBoard.Cell;
        // Put centres the picture on this cell, the upper left one, so it moves by half of what it
        // gained: a 3 by 2 stele goes one cell right and half a cell down.
        place.AnchoredPosition += new Vector2(columns - 1, 1 - rows) * (EditorBoard.Cell / 2);
    }

    private static void Squash(RectTransform thing)
    {
        Tween.KillOf(thing, toEnd: true);
        thing.LocalScale = new(1.2f, 0.75f, 1);
        Tween.Scale(thing, 1, SquashTime).Ease(Ease.OutQuad);
    }

    /// <summary>A picture on the present layer; size and place are shares of a cell, counted from its middle.</summary>
    private Image Put([Names<Sprite>] string picture, float size = 1, Vector2 place = default)
    {
        var made = images[(int)layer];
        if (used[(int)layer] == made.Count)
        {
            made.Add(new() { TakesTouches = false });
            layers[(int)layer].Add(new SceneObject($"{cell.INDEX}", new RectTransform { Anchor = new(0, 1) }) { made[^1] });
        }
        // Images are handed out in order, so this one may have shown something else before.
        // Colour, size and angle are therefore reset below, and callers set their own on the
        // result.
        var image = made[used[(int)layer]++];
        var rect = (RectTransform)image.Transform;
        var sprite = Resources.Picture(picture);
        // Has to come before the sprite is set, as it compares with the last pass. Only a new,
        // changed or returning picture is squashed.
        if (isKnown && (image.Sprite != sprite || !image.Owner.Active)) Squash(rect);
        (image.Sprite, image.Color, image.PixelsPerUnit) = (sprite, Color.White, 3);
        (rect.SizeDelta, rect.LocalAngles) = (Vector2.One * (size * EditorBoard.Cell), Vector3.Zero);
        // Rows count downwards while place.Y counts upwards: the middle of the cell at X 2, Y 1 is
        // (2.5, -1.5) times Cell.
        rect.AnchoredPosition = new Vector2(cell.X + 0.5f + place.X, -cell.Y - 0.5f + place.Y) * EditorBoard.Cell;
        return image;
    }
}
