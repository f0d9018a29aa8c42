/*
 * Builds an effect file in memory that holds one vertex and one pixel program as GLSL text. Write
 * puts down its sections in a fixed order: head, value buffers, shaders, parameters, then the
 * closing part named "draw". Fields carry no tags, so the order of the writes and the width of
 * each written type are the format itself. Sections refer to parameters by index, which counts
 * vertex values first, then pixel values, then textures.
 */
using System.IO;
using System.Text;

namespace VelvetEngine;

/// <summary>
/// Writes a GLSL program in the container that the graphics library loads. Its own compiler does not run on every machine;
/// the text itself does.
/// </summary>
internal static class ShaderFile
{
    private const byte VectorClass = 1;
    private const byte ObjectClass = 3;
    private const byte SingleType = 3;
    private const byte TextureType = 7;
    private const int BytesOfVector = 16;
    private static readonly byte[] Signature = "MGFX"u8.ToArray();

    /// <summary>The container of one program: values by name, each a vector of four, and the names of its textures.</summary>
    public static byte[] Write(
        byte version,
        int key,
        string vertexSource,
        string pixelSource,
        IReadOnlyList<string> vertexValues,
        IReadOnlyList<string> pixelValues,
        IReadOnlyList<string> textures)
    {
        using var stream = new MemoryStream();
        using var to = new BinaryWriter(stream, Encoding.ASCII);
        to.Write(Signature);
        to.Write(version);
        to.Write((byte)0);
        to.Write(key);

        to.Write(2);
        WriteBuffer(to, "vs_uniforms_vec4", vertexValues.Count, firstParameter: 0);
        WriteBuffer(to, "ps_uniforms_vec4", pixelValues.Count, firstParameter: vertexValues.Count);

        // With 2 vertex values, 1 pixel value and 1 texture, the buffers point at parameters 0, 1
        // and 2, and the texture is 3. The loops below must write the parameters in that same
        // order.
        var firstTexture = vertexValues.Count + pixelValues.Count;
        to.Write(2);
        WriteShader(to, version, isVertex: true, vertexSource, [], firstTexture, buffer: 0);
        WriteShader(to, version, isVertex: false, pixelSource, textures, firstTexture, buffer: 1);

        to.Write(firstTexture + textures.Count);
        foreach (var name in vertexValues) WriteVector(to, name);
        foreach (var name in pixelValues) WriteVector(to, name);
        foreach (var name in textures) WriteTexture(to, name);

        to.Write(1);
        to.Write("draw");
        to.Write(0);
        to.Write(1);
        to.Write("draw");
        to.Write(0);
        to.Write(0);
        to.Write(1);
        for (var state = 0; state < 3; state++) to.Write(false);
        to.Write(Signature);
        return stream.ToArray();
    }

    /// <summary>
    /// Ties each vector of a shader's uniform array to its parameter: the third one lies at byte
    /// 32. The size is written as a short, so at most 2047 vectors (32752 bytes) fit.
    /// </summary>
    private static void WriteBuffer(BinaryWriter to, string name, int vectors, int firstParameter)
    {
        to.Write(name);
        to.Write((short)(vectors * BytesOfVector));
        to.Write(vectors);
        for (var i = 0; i < vectors; i++)
        {
            to.Write(firstParameter + i);
            to.Write((ushort)(i * BytesOfVector));
        }
    }

    private static void WriteShader(BinaryWriter to, byte version, bool isVertex, string source, IReadOnlyList<string> textures, int firstTexture, byte buffer)
    {
        to.Write(isVertex);
        // The loader expects these two strings only above version 10; written for the wrong
        // version, they would shift all that follows.
        if (version > 10)
        {
            to.Write("");
            to.Write("main");
        }
        // ASCII makes one byte of a character, so the length in characters plus the closing zero
        // is the count of bytes.
        to.Write(source.Length + 1);
        to.Write(Encoding.ASCII.GetBytes(source));
        to.Write((byte)0);
        to.Write((byte)textures.Count);
        for (var i = 0; i < textures.Count; i++)
        {
            to.Write((byte)0);
            to.Write((byte)i);
            to.Write((byte)i);
            to.Write(false);
            // The pixel source has to declare its samplers under these names, ps_s0 for the first
            // texture. The parameter index after it is one byte, so it must stay below 256.
            to.Write($"ps_s{i}");
            to.Write((byte)(firstTexture + i));
        }
        to.Write((byte)1);
        // The place of this stage's WriteBuffer call in Write: 0 for vertex values, 1 for pixel
        // values.
        to.Write(buffer);
        to.Write((byte)(isVertex ? VertexLayout.Attributes.Length : 0));
        if (!isVertex) return;
        foreach (var (name, usage) in VertexLayout.Attributes)
        {
            to.Write(name);
            to.Write((byte)usage);
            to.Write((byte)0);
            to.Write((short)0);
        }
    }

    private static void WriteVector(BinaryWriter to, string name)
    {
        WriteParameterHead(to, VectorClass, SingleType, name, rows: 1, columns: 4);
        // A vector's head is followed by its starting value, four zero floats; a texture has the
        // head alone.
        for (var i = 0; i < 4; i++) to.Write(0f);
    }

    private static void WriteTexture(BinaryWriter to, string name) => WriteParameterHead(to, ObjectClass, TextureType, name, 0, 0);

    private static void WriteParameterHead(BinaryWriter to, byte kind, byte type, string name, byte rows, byte columns)
    {
        to.Write(kind);
        to.Write(type);
        to.Write(name);
        to.Write("");
        to.Write(0);
        to.Write(rows);
        to.Write(columns);
        to.Write(0);
        to.Write(0);
    }
}
