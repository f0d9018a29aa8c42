namespace VelvetEngine;

/// <summary>
/// The renderers of one view, back to front. Most of them stand as they stood in the last picture,
/// so the old order is kept and mended.
/// </summary>
internal sealed class DrawOrder
{
    /// <summary>The most moves for each entry: beyond them, sorting anew is cheaper than mending.</summary>
    private const int MendingMoves = 8;

    private static int made;

    /// <summary>By this number renderers know whose place they hold.</summary>
    private int number = ++made;

    private Entry[] entries = new Entry[16];
    private int count, pass;

    public int Count => count;

    /// <summary>The place of the first renderer that is seen: a full cover hides all before it.</summary>
    public int FirstSeen
    {
        get
        {
            if (!FullCover.IsAnyOn) return 0;
            var first = int.Max(count - 1, 0);
            while (first > 0 && !FullCover.IsIn(entries[first].Renderer)) first--;
            return first;
        }
    }

    public Renderer this[int index] => entries[index].Renderer;

    /// <summary>
    /// Lists what a camera draws; what belongs to a sorted group is handed to the group. All are looked at in the order in which they came, since so they
    /// lie in memory: thousands would take much longer in any other.
    /// </summary>
    public void Fill(Camera camera)
    {
        pass++;
        var forward = camera.Transform.Rotation * Vector3.Forward;
        foreach (var renderer in Renderers.All)
        {
            if (!renderer.IsOn || renderer.Gone || !renderer.IsSeenBy(camera)) continue;
            if (SortingGroup.Of(renderer) is { } group) group.Members.Add(renderer, forward);
            else if (renderer.OrderOfPlace == number) entries[renderer.PlaceInOrder] = new(renderer, forward, pass, renderer.PlaceInOrder);
            else Add(renderer, forward);
        }
        DropOld();
        Sort();
        NotePlaces();
    }

    public void Sort()
    {
        var moves = count * MendingMoves;
        for (var i = 1; i < count; i++)
        {
            if (entries[i].CompareTo(entries[i - 1]) >= 0) continue;
            var entry = entries[i];
            var at = i;
            for (; at > 0 && entry.CompareTo(entries[at - 1]) < 0; at--) entries[at] = entries[at - 1];
            entries[at] = entry;
            moves -= i - at;
            if (moves >= 0) continue;
            entries.AsSpan(0, count).Sort(default(Comparer));
            return;
        }
    }

    public void Clear()
    {
        Array.Clear(entries, 0, count);
        count = 0;
        // The places that renderers remember count no more.
        number = ++made;
    }

    private void Add(Renderer renderer, Vector3 forward)
    {
        if (count == entries.Length) Array.Resize(ref entries, count * 2);
        entries[count++] = new(renderer, forward, pass, place: -1);
    }

    private void DropOld()
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            if (entries[i].Pass != pass)
            {
                var old = entries[i].Renderer;
                if (old.OrderOfPlace == number && old.PlaceInOrder == i) old.OrderOfPlace = 0;
                continue;
            }
            if (kept < i) entries[kept] = entries[i];
            kept++;
        }
        Array.Clear(entries, kept, count - kept);
        count = kept;
    }

    private void NotePlaces()
    {
        for (var i = 0; i < count; i++)
        {
            if (entries[i].Place == i) continue;
            var renderer = entries[i].Renderer;
            (entries[i].Place, renderer.PlaceInOrder, renderer.OrderOfPlace) = (i, i, number);
        }
    }

    private struct Entry(Renderer renderer, Vector3 forward, int pass, int place)
    {
        public readonly Renderer Renderer = renderer;

        /// <summary>The number of the pass that has listed it last.</summary>
        public readonly int Pass = pass;

        /// <summary>The place under which the renderer remembers this entry.</summary>
        public int Place = place;

        /// <summary>The sorting layer above the order in it, both in one number.</summary>
        private readonly long layer = ((long)renderer.SortingLayer << 32) + renderer.SortingOrder;

        /// <summary>Depths of a board differ by a hundred-thousandth: they are compared in double precision.</summary>
        private readonly double distance = Distance(renderer.Transform.ToWorld.Origin, forward);

        public readonly int CompareTo(in Entry other)
        {
            if (layer != other.layer) return layer < other.layer ? -1 : 1;
            if (distance != other.distance) return distance > other.distance ? -1 : 1;
            return TreeOrder.Compare(Renderer, other.Renderer);
        }

        private static double Distance(Vector3 place, Vector3 forward) =>
            (double)place.X * forward.X + (double)place.Y * forward.Y + (double)place.Z * forward.Z;
    }

    private readonly struct Comparer : IComparer<Entry>
    {
        public int Compare(Entry a, Entry b) => a.CompareTo(b);
    }
}
