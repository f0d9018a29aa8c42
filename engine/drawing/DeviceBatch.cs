using Microsoft.Xna.Framework.Graphics;

namespace VelvetEngine;

/// <summary>
/// Gathers triangles until the view changes or the indices run out, then uploads them once
/// and draws each run of equal texture and material with one call.
/// </summary>
internal sealed class DeviceBatch(GraphicsDevice device) : DrawBatch
{
    private const int MostVertices = ushort.MaxValue;

    /// <summary>
    /// Buffers of this size stay below what <see cref="SystemMemory"/> calls a large block, which a driver in software would allocate anew for each frame.
    /// </summary>
    private const int UsualVertices = 21_000;

    private Vertex[] vertices = new Vertex[4096];
    private ushort[] indices = new ushort[6144];
    private Run[] runs = new Run[64];
    private int vertexCount;
    private int indexCount;
    private int runCount;
    private DynamicVertexBuffer? vertexBuffer;
    private DynamicIndexBuffer? indexBuffer;

    /// <summary>What materials with a stencil have written.</summary>
    public Marks Marks { get; } = new(device);

    /// <summary>Device calls since the count was last set to 0.</summary>
    public int Calls { get; set; }

    public View View { get; private set; }

    /// <summary>Begins drawing through a view; the scale says how many pixels of the target one virtual pixel takes.</summary>
    public void Begin(in View through, float pixelScale)
    {
        View = through;
        PixelScale = pixelScale;
        PixelsPerUnit = pixelScale * Screen.Height / 2 * through.Y.XYZ.Length;
    }

    public override Vector3 ToPixel(Vector3 point)
    {
        var area = device.Viewport;
        return point + ToPixel(View.X, point, area.Width) + ToPixel(View.Y, point, area.Height);
    }

    /// <summary>The way along one axis of the view to the next pixel.</summary>
    private static Vector3 ToPixel(in Vector4 row, Vector3 point, int length)
    {
        var pixel = (Vector3.Dot(row.XYZ, point) + row.W + 1) * length / 2;
        return row.XYZ * ((MathF.Round(pixel) - pixel) * 2 / length / row.XYZ.LengthSquared);
    }

    public override void Reserve(
        VelvetEngine.Texture texture, Material material, int vertexCount, int indexCount, out Span<Vertex> vertices, out Span<ushort> indices, out int first)
    {
        if (this.vertexCount + vertexCount > UsualVertices) Flush();
        if (vertexCount > MostVertices) throw new ArgumentOutOfRangeException(nameof(vertexCount), vertexCount, "Too many vertices in one piece");
        Grow(ref this.vertices, this.vertexCount + vertexCount);
        Grow(ref this.indices, this.indexCount + indexCount);
        Continue(texture, material, indexCount);

        first = this.vertexCount;
        vertices = this.vertices.AsSpan(first, vertexCount);
        indices = this.indices.AsSpan(this.indexCount, indexCount);
        this.vertexCount += vertexCount;
        this.indexCount += indexCount;
    }

    /// <summary>Draws everything gathered so far.</summary>
    public void Flush()
    {
        if (indexCount > 0)
        {
            Upload();
            // Each upload waits until the device has drawn all before it, so all of them come first.
            for (var i = 0; i < runCount; i++) runs[i].Texture.OnDevice(device);
            for (var i = 0; i < runCount; i++) Draw(runs[i]);
        }
        Array.Clear(runs, 0, runCount);
        vertexCount = indexCount = runCount = 0;
    }

    private void Continue(VelvetEngine.Texture texture, Material material, int added)
    {
        if (runCount > 0)
        {
            ref var last = ref runs[runCount - 1];
            if (ReferenceEquals(last.Texture, texture) && ReferenceEquals(last.Material, material))
            {
                last.Indices += added;
                return;
            }
        }
        // What was never drawn is decoded while the rest is gathered.
        texture.Prepare();
        Grow(ref runs, runCount + 1);
        runs[runCount++] = new Run { Texture = texture, Material = material, Start = indexCount, Indices = added };
    }

    private void Upload()
    {
        if (vertexBuffer is null || vertexBuffer.VertexCount < vertexCount)
        {
            vertexBuffer?.Dispose();
            vertexBuffer = new DynamicVertexBuffer(
                device, VertexLayout.Declaration, Math.Max(vertexCount, Math.Min(vertices.Length, UsualVertices)), BufferUsage.WriteOnly);
        }
        if (indexBuffer is null || indexBuffer.IndexCount < indexCount)
        {
            indexBuffer?.Dispose();
            indexBuffer = new DynamicIndexBuffer(device, IndexElementSize.SixteenBits, indices.Length, BufferUsage.WriteOnly);
        }
        vertexBuffer.SetData(vertices, 0, vertexCount, SetDataOptions.Discard);
        indexBuffer.SetData(indices, 0, indexCount, SetDataOptions.Discard);
        device.SetVertexBuffer(vertexBuffer);
        device.Indices = indexBuffer;
    }

    private void Draw(in Run run)
    {
        if (run.Material.WritesStencil) Mark(run);
        else if (Marks.Lets(run.Material, out var through)) Draw(run, Gpu.BlendOf(run.Material.Blend), through);
    }

    /// <summary>A pixel carries one value, so where one is written all others go.</summary>
    private void Mark(in Run run)
    {
        var value = run.Material.StencilRef;
        Marks.Open(value);
        var (targets, area) = (device.GetRenderTargets(), device.Viewport);
        for (var i = 0; i < Marks.Count; i++)
        {
            device.SetRenderTarget(Marks[i].Texture.TargetOn(device));
            Draw(run, Gpu.BlendOf(Marks[i].Value == value ? Blend.Normal : Blend.Erase), through: null);
        }
        device.SetRenderTargets(targets);
        device.Viewport = area;
    }

    private void Draw(in Run run, BlendState blend, RenderTexture? through)
    {
        var material = run.Material;
        Gpu.ProgramOf(material, through is not null).Apply(View, material);
        Bind(0, run.Texture);
        if (material.SecondTexture is { } second) Bind(1, second);
        // These are as large as what is drawn into: each of its pixels reads one of theirs.
        if (material.Cover is { Texture: { } cover }) Bind(2, cover, SamplerState.PointClamp);
        if (through is not null) Bind(3, through, SamplerState.PointClamp);
        device.BlendState = blend;
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = RasterizerState.CullNone;
        device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, run.Start, run.Indices / 3);
        Calls++;
    }

    private void Bind(int place, VelvetEngine.Texture texture, SamplerState? reading = null)
    {
        device.Textures[place] = texture.OnDevice(device);
        device.SamplerStates[place] = reading ?? SamplerState.LinearClamp;
    }

    private static void Grow<T>(ref T[] items, int needed)
    {
        if (items.Length >= needed) return;
        Array.Resize(ref items, Math.Max(needed, items.Length * 2));
    }

    private struct Run
    {
        public VelvetEngine.Texture Texture;
        public Material Material;
        public int Start;
        public int Indices;
    }
}
