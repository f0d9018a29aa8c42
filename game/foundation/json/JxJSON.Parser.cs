/*
 * Reads JSON text into dictionaries, lists and plain values by recursive descent. Parse takes one
 * token and ReadValue chooses the reader for it; objects and arrays call back into ReadValue for
 * their contents. Finished values wait on pooled stacks shared by all open containers, and a
 * container that closes takes its own stretch from the top. Errors meet in Fail, which throws with
 * the place or, with omitError, yields NONE, so that the container is abandoned and becomes null.
 * A parser serves for one Parse, which gives its arrays back to the pool.
 */
using System.Buffers;
using System.Text;

namespace Velvet.Foundation;

public static partial class JxJSON
{
    private enum TOKEN
    {
        /// <summary>
        /// Stands for the end of the text or for an error that omitError lets pass.
        /// </summary>
        NONE,
        COMMENTS,
        CURLY_OPEN,
        CURLY_CLOSE,
        SQUARED_OPEN,
        SQUARED_CLOSE,
        COLON,
        COMMA,
        STRING,
        NUMBER,
        TRUE,
        FALSE,
        NULL,
    }

    private ref partial struct Parser(string jsonString, bool omitError)
    {
        /// <summary>
        /// Neither # nor / ends a word, so a comment right behind a number or keyword needs a space
        /// before it.
        /// </summary>
        private const string WordBreak = " \t\n\r{}[],:\"";
        private const string LineBreak = "\n\r";
        private const int KeptKeys = 256;
        private const int KeptRows = 32;

        private readonly ReadOnlySpan<char> json = jsonString;
        private readonly string?[] knownKeys = new string?[KeptKeys];
        private readonly JxJSONDict?[] latestRows = new JxJSONDict?[KeptRows];
        private StringBuilder? strBuff;
        private int position;
        private int depth;

        /// <summary>The entries of all containers that are still open, innermost last.</summary>
        private RawValue[] entries = ArrayPool<RawValue>.Shared.Rent(64);
        /// <summary>
        /// Apart from the entries because array items have no key; the two counts therefore differ
        /// when an object lies inside an array.
        /// </summary>
        private string[] keys = ArrayPool<string>.Shared.Rent(64);
        private int entryCount;
        private int keyCount;

        public JxJSONObject? Parse()
        {
            try
            {
                // Reading ends with the first value; text behind it is not looked at.
                return ReadValue(NextToken()).Wrapped;
            }
            finally
            {
                // Cleared so that the pool does not keep the parsed values alive. The fields are
                // read here, after Grow may have replaced the arrays.
                ArrayPool<RawValue>.Shared.Return(entries, clearArray: true);
                ArrayPool<string>.Shared.Return(keys, clearArray: true);
            }
        }

        private RawValue ReadValue(TOKEN token)
        {
            // Comments in front of a value are passed over here, as after a colon; between items
            // NextItem does it.
            while (token == TOKEN.COMMENTS)
            {
                SkipComment();
                token = NextToken();
            }
            return token switch
            {
                TOKEN.NUMBER => ReadNumber(),
                TOKEN.STRING => new RawValue(ReadString()),
                TOKEN.CURLY_OPEN => new RawValue(ReadObject()),
                TOKEN.SQUARED_OPEN => new RawValue(ReadArray()),
                TOKEN.TRUE => new RawValue(true),
                TOKEN.FALSE => new RawValue(false),
                _ => default,
            };
        }

        private JxJSONDict? ReadObject()
        {
            // Marks where this object starts on both stacks. In {"a":[1,2],"b":3} the inner array
            // pushes 1 and 2, takes them off again, and only then are "a" and its list pushed, so
            // members lie side by side.
            var (firstKey, firstEntry) = (keyCount, entryCount);
            position++;
            depth++;
            // The spans are taken after ReadMembers has run, since growing replaces the arrays.
            var result = ReadMembers() ? MakeDict(keys.AsSpan(firstKey, keyCount - firstKey), entries.AsSpan(firstEntry)) : null;
            depth--;
            (keyCount, entryCount) = (firstKey, firstEntry);
            return result;
        }

        /// <summary>
        /// Hands the new dictionary the latest one from the same slot, then takes its place there.
        /// Slots go by the number of members modulo 32, so 3 and 35 members share one; the first in
        /// a slot gets null.
        /// </summary>
        private readonly JxJSONDict MakeDict(ReadOnlySpan<string> names, ReadOnlySpan<RawValue> values)
        {
            ref var latest = ref latestRows[names.Length % KeptRows];
            return latest = new JxJSONDict(names, values[..names.Length], latest);
        }

        private JxJSONList? ReadArray()
        {
            var first = entryCount;
            position++;
            depth++;
            var result = ReadEntries() ? new JxJSONList(entries.AsSpan(first, entryCount - first)) : null;
            depth--;
            // Frees the places for the container around this one, also when the array was
            // abandoned.
            entryCount = first;
            return result;
        }

        /// <summary>Reads up to the closing brace; false when the object has to be abandoned.</summary>
        private bool ReadMembers()
        {
            while (true)
            {
                var token = NextItem();
                if (token is TOKEN.CURLY_CLOSE or TOKEN.NONE) return token == TOKEN.CURLY_CLOSE;
                var key = ReadKey();
                if (NextToken() != TOKEN.COLON)
                {
                    // Throws unless omitError is set; the return below serves that case.
                    Fail();
                    return false;
                }
                position++;
                var value = ReadValue(NextToken());
                // Key and value are pushed together, once the value is complete, which keeps both
                // stacks in step.
                Push(ref keys, ref keyCount, key);
                Push(ref entries, ref entryCount, value);
            }
        }

        /// <summary>Reads up to the closing bracket; false when the array has to be abandoned.</summary>
        private bool ReadEntries()
        {
            while (true)
            {
                var token = NextItem();
                if (token is TOKEN.SQUARED_CLOSE or TOKEN.NONE) return token == TOKEN.SQUARED_CLOSE;
                if (token == TOKEN.COLON)
                {
                    Fail();
                    return false;
                }
                var value = ReadValue(token);
                Push(ref entries, ref entryCount, value);
            }
        }

        /// <summary>Commas are optional and may be repeated.</summary>
        private TOKEN NextItem()
        {
            while (true)
            {
                var token = NextToken();
                if (token == TOKEN.COMMENTS) SkipComment();
                else if (token != TOKEN.COMMA) return token;
            }
        }

        private static void Push<T>(ref T[] items, ref int count, T item)
        {
            if (count == items.Length) Grow(ref items);
            items[count++] = item;
        }

        /// <summary>
        /// Rents at least double the room and returns the old array cleared, so spans taken before
        /// this must not be used afterwards.
        /// </summary>
        private static void Grow<T>(ref T[] items)
        {
            var larger = ArrayPool<T>.Shared.Rent(items.Length * 2);
            items.CopyTo(larger, 0);
            ArrayPool<T>.Shared.Return(items, clearArray: true);
            items = larger;
        }

        /// <summary>
        /// Commas, closing brackets and the words true, false and null are consumed here. For
        /// strings, numbers, comments, colons and opening brackets the position stays on the first
        /// character, and whoever handles the token steps over it.
        /// </summary>
        private TOKEN NextToken()
        {
            var text = json;
            var at = position;
            while ((uint)at < (uint)text.Length && text[at] is ' ' or '\t' or '\n' or '\r') at++;
            position = at;
            if ((uint)at >= (uint)text.Length) return Fail();

            switch (text[at])
            {
                case '"': return TOKEN.STRING;
                case '-' or '.' or (>= '0' and <= '9'): return TOKEN.NUMBER;
                case '#' or '/': return TOKEN.COMMENTS;
                case ':': return TOKEN.COLON;
                // Limits the recursion, which would otherwise go as deep as the text is nested.
                case '[': return depth < MaxDepth ? TOKEN.SQUARED_OPEN : Fail();
                case '{': return depth < MaxDepth ? TOKEN.CURLY_OPEN : Fail();
                case ',':
                    position++;
                    return TOKEN.COMMA;
                case ']':
                    position++;
                    return TOKEN.SQUARED_CLOSE;
                case '}':
                    position++;
                    return TOKEN.CURLY_CLOSE;
                default: return ReadKeyword();
            }
        }

        private TOKEN ReadKeyword()
        {
            var start = position;
            switch (ReadWord())
            {
                case "true": return TOKEN.TRUE;
                case "false": return TOKEN.FALSE;
                case "null": return TOKEN.NULL;
                case "NaN" or "Infinity":
                    // Goes back so that ReadNumber finds the whole word.
                    position = start;
                    return TOKEN.NUMBER;
                // The position is already behind the unknown word, so with omitError reading goes
                // on after it.
                default: return Fail();
            }
        }

        private readonly TOKEN Fail() => omitError ? TOKEN.NONE : throw Invalid(Where());

        /// <summary>
        /// Builds line, column and an excerpt of up to ten characters either side, cut to the line.
        /// For "foo]" on the second line, failing after foo, it gives (2:4) foo].
        /// </summary>
        private readonly string Where()
        {
            // Starting at -1, as if a break stood before the text, makes columns count from 1 on
            // the first line too.
            var (line, lineStart) = (1, -1);
            for (var i = 0; i < position; i++)
            {
                if (json[i] is not ('\r' or '\n')) continue;
                // A CR LF pair counts once, at its LF.
                if (json[i] == '\r' && i + 1 < json.Length && json[i + 1] == '\n') continue;
                (line, lineStart) = (line + 1, i);
            }
            var start = Math.Max(lineStart + 1, position - 10);
            var excerpt = json[start..Math.Min(position + 10, json.Length)];
            var lineEnd = excerpt[(position - start)..].IndexOfAny(LineBreak);
            if (lineEnd >= 0) excerpt = excerpt[..(position - start + lineEnd)];
            return $"({line}:{position - lineStart}) {excerpt}";
        }
    }
}
