namespace Velvet.Ui;

/// <summary>What the window shows around the game: the theatre whose stage that is, dimmed so that the eye stays on the play.</summary>
public sealed class TheatreFrame
{
    /// <summary>How bright the cloth is beside the game, and at the edges of the window.</summary>
    private const float Near = 0.62f;
    private const float Far = 0.18f;

    /// <summary>Shares of the curtain's picture: its folds, these with their braid, and the hem, which nobody sees.</summary>
    private const float Folds = 0.88f;
    private const float Braided = 0.945f;
    private const float Hem = 0.05f;

    /// <summary>How far the valance hangs down in its picture.</summary>
    private const float Hanging = 0.66f;

    private const float ShadowWidth = 0.03f;

    private readonly Lazy<Sprite> curtain = new(static () => Resources.Picture("stage/curtain"));
    private readonly Lazy<Sprite> valance = new(static () => Resources.Picture("stage/valance"));

    /// <summary>Fills the window around the game; all in its pixels.</summary>
    public void Draw(DrawBatch batch, Rect window, Rect game)
    {
        if (game.Y > 0)
        {
            DrawSkirt(batch, new(0, 0, window.Width, game.Y));
            DrawSkirt(batch, new(0, game.Top, window.Width, window.Top - game.Top));
            DrawCloth(batch, valance.Value, new(0, game.Top, window.Width, window.Top - game.Top), new(0, 1 - Hanging, 1, Hanging), Near, Near);
        }
        if (game.X > 0)
        {
            DrawSide(batch, game.X, 0, game.Height);
            DrawSide(batch, game.Right, window.Right, game.Height);
        }
    }

    /// <summary>From the game outwards: the curtain with its braid, then its folds to and fro, and the shadow of the game on them.</summary>
    private void DrawSide(DrawBatch batch, float inner, float outer, float height)
    {
        var way = MathF.Sign(outer - inner);
        var whole = curtain.Value.FullSize.X * height / curtain.Value.FullSize.Y;
        var (from, to) = (Braided, 0f);
        for (var at = inner; (outer - at) * way > 0;)
        {
            var next = at + way * whole * MathF.Abs(to - from);
            DrawCloth(batch, curtain.Value, new(at, 0, next - at, height), new(from, Hem, to - from, 1 - Hem), Shade(at), Shade(next));
            (at, from, to) = (next, to, to > 0 ? 0 : Folds);
        }
        DrawBand(batch, Texture.White, new(inner, 0, way * ShadowWidth * height, height), default, new(0, 0, 0, 130), default);

        float Shade(float x) => Numbers.Lerp(Near, Far, (x - inner) / (outer - inner));
    }

    /// <summary>The folds as they hang below a stage, from its middle to both sides.</summary>
    private void DrawSkirt(DrawBatch batch, Rect place)
    {
        var half = place.Width / 2;
        DrawCloth(batch, curtain.Value, new(half, place.Y, -half, place.Height), new(0, 0.75f, Folds, 0.25f), Near, Near);
        DrawCloth(batch, curtain.Value, new(half, place.Y, half, place.Height), new(0, 0.75f, Folds, 0.25f), Near, Near);
    }

    /// <summary>A share of a picture, so bright at its beginning and at its end.</summary>
    private static void DrawCloth(DrawBatch batch, Sprite picture, Rect place, Rect share, float first, float last)
    {
        var uv = picture.Uv;
        var shown = new Rect(uv.X + uv.Width * share.X, uv.Y + uv.Height * share.Y, uv.Width * share.Width, uv.Height * share.Height);
        DrawBand(batch, picture.Texture, place, shown, new Color(first, first, first), new Color(last, last, last));
    }

    private static void DrawBand(DrawBatch batch, Texture texture, Rect place, Rect uv, Color32 first, Color32 last) =>
        batch.Quad(texture, Material.Sprite,
            new(new(place.X, place.Y), first, new(uv.X, uv.Y)),
            new(new(place.X, place.Top), first, new(uv.X, uv.Top)),
            new(new(place.Right, place.Top), last, new(uv.Right, uv.Top)),
            new(new(place.Right, place.Y), last, new(uv.Right, uv.Y)));
}
