/*
 * Serves a texture by loading the sprite of the same path and handing out its page, provided that
 * the sprite fills it.
 */
using System.IO;

namespace VelvetEngine;

/// <summary>A whole texture is a picture with a page of its own.</summary>
internal sealed class TextureLoader : ResourceLoader<Texture>
{
    public override IEnumerable<string> Paths => [];

    public override Texture? Load(string path)
    {
        if (Resources.Load<Sprite>(path) is not { } sprite) return null;
        // A 64x64 picture on a 1024x1024 page throws here, as the caller would get its neighbours
        // too.
        if (sprite.Area.Size != new Vector2(sprite.Texture.Width, sprite.Texture.Height))
            throw new InvalidDataException("it shares its page with others; its folder's atlas.json has to say \"apart\"");
        return sprite.Texture;
    }

    public override Texture? Read(string path, string file) => Texture.FromFile(Path.GetFileName(path), file);
}
