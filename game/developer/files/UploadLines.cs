using System.IO;

namespace JxCore.Net;

/// <summary>
/// The lines of an upload, in one small buffer. What is longer than the buffer comes in pieces: the first has no line end, the others are continued.
/// </summary>
internal sealed class UploadLines(Stream stream)
{
    private const byte Return = 13, Feed = 10;

    private static readonly byte[] FeedOnly = [Feed];
    private static readonly byte[] ReturnAndFeed = [Return, Feed];

    private readonly byte[] buffer = new byte[4096];
    private int start;
    private int end;
    private int next;
    private int filled;
    private bool isCut;

    /// <summary>The present line without its end.</summary>
    public ReadOnlySpan<byte> Content => buffer.AsSpan(start, end - start);

    /// <summary>What ended the line: nothing for a piece of a longer one.</summary>
    public byte[] Ending { get; private set; } = [];

    /// <summary>It goes on with a line that was too long.</summary>
    public bool IsContinued { get; private set; }

    /// <summary>Goes to the next line; false at the end, with the words that no line end follows.</summary>
    public bool MoveNext()
    {
        (start, IsContinued) = (next, isCut);
        var searched = start;
        while (true)
        {
            var feed = buffer.AsSpan(searched, filled - searched).IndexOf(Feed);
            if (feed >= 0)
            {
                End(searched + feed);
                return true;
            }
            searched = filled;
            if (filled == buffer.Length)
            {
                if (start == 0)
                {
                    Cut();
                    return true;
                }
                searched -= start;
                MoveToFront();
            }
            var read = stream.Read(buffer, filled, buffer.Length - filled);
            filled += read;
            if (read > 0) continue;
            end = filled;
            return false;
        }
    }

    private void End(int feed)
    {
        var hasReturn = feed > start && buffer[feed - 1] == Return;
        (end, next, isCut) = (hasReturn ? feed - 1 : feed, feed + 1, false);
        Ending = hasReturn ? ReturnAndFeed : FeedOnly;
    }

    /// <summary>A return at the end may belong to the line's end, so it waits for what follows.</summary>
    private void Cut()
    {
        end = next = buffer[^1] == Return ? buffer.Length - 1 : buffer.Length;
        (Ending, isCut) = ([], true);
    }

    private void MoveToFront()
    {
        buffer.AsSpan(start, filled - start).CopyTo(buffer);
        (filled, start) = (filled - start, 0);
    }
}
