/*
 * Writes a value as compact JSON text into one pooled character buffer. WriteObject chooses the
 * form by runtime type, while Write takes the raw values of parsed JSON; containers call back into
 * these two for their contents. Whatever is written goes to the end of the buffer at length, after
 * Reserve has made room. Serialize copies the text out and returns the buffer to the pool, so a
 * serializer serves for one call.
 */
using System.Buffers;
using System.Collections;
using System.Text;

namespace Velvet.Foundation;

public static partial class JxJSON
{
    private static readonly SearchValues<char> Escaped = SearchValues.Create("\b\t\n\f\r\"\\");
    /// <summary>
    /// Printable ASCII without the quote and the backslash; when toUnicodeString is set, everything
    /// outside it is escaped.
    /// </summary>
    private static readonly SearchValues<char> Plain = SearchValues.Create(PlainCharacters());

    private static string PlainCharacters()
    {
        var text = new StringBuilder();
        for (var c = ' '; c <= '~'; c++)
        {
            if (c is not ('"' or '\\')) text.Append(c);
        }
        return text.ToString();
    }

    private ref struct Serializer(bool toUnicodeString)
    {
        private char[] builder = ArrayPool<char>.Shared.Rent(1024);
        private int length;
        private int depth;

        public string Serialize(object? value)
        {
            try
            {
                WriteObject(value);
                return new string(builder, 0, length);
            }
            finally
            {
                // Grow may have replaced the buffer, so the field is read here; this also runs
                // when nesting goes too deep.
                ArrayPool<char>.Shared.Return(builder);
            }
        }

        /// <summary>
        /// Asks for the plain kinds first; what is none of them is written by its reference, and a
        /// null reference becomes null.
        /// </summary>
        private void Write(RawValue value)
        {
            if (value.IsWhole) WriteNumber(value.WholeNumber);
            else if (value.IsReal) WriteReal(value.RealNumber);
            else if (value.IsTruth) Append(value.IsTrue ? "true" : "false");
            else WriteObject(value.Reference);
        }

        private void WriteObject(object? value)
        {
            // The order matters: a string is also a sequence of characters and an IDictionary also
            // a sequence of entries, so both must come before IEnumerable or they would be written
            // as arrays.
            switch (value)
            {
                case null: Append("null"); break;
                case string text: WriteString(text); break;
                case JxJSONObject json: Write(json.Raw); break;
                case JxJSONDict dict: WriteDict(dict); break;
                case JxJSONList list: WriteList(list); break;
                case bool truth: Append(truth ? "true" : "false"); break;
                case double number: WriteReal(number); break;
                // Kept apart from double, because 0.1f widened to a double would come out as
                // 0.100000001490116.
                case float number: Append(NumberText(number)); break;
                // Goes out as its name in quotes, not as its number.
                case Enum: WriteString(value.ToString()!); break;
                case sbyte or byte or short or ushort or int or uint or long or ulong or decimal:
                    Append(((IFormattable)value).ToString(null, numberFormat));
                    break;
                case IDictionary map: WriteMap(map); break;
                case IEnumerable items: WriteItems(items); break;
                default: WriteString(Convert.ToString(value, numberFormat) ?? ""); break;
            }
        }

        private void WriteDict(JxJSONDict dict)
        {
            Open('{');
            // Keys and entries run parallel: the entry at i belongs to the key at i.
            var keys = dict.KeySpan;
            var entries = dict.Entries;
            for (var i = 0; i < keys.Length; i++)
            {
                if (i > 0) Append(',');
                WriteString(keys[i]);
                Append(':');
                Write(entries[i]);
            }
            Close('}');
        }

        private void WriteList(JxJSONList list)
        {
            Open('[');
            var entries = list.Entries;
            for (var i = 0; i < entries.Length; i++)
            {
                if (i > 0) Append(',');
                Write(entries[i]);
            }
            Close(']');
        }

        /// <summary>
        /// JSON keys must be texts, so an integer key 5 is written as "5".
        /// </summary>
        private void WriteMap(IDictionary map)
        {
            Open('{');
            var isFirst = true;
            foreach (DictionaryEntry entry in map)
            {
                if (!isFirst) Append(',');
                isFirst = false;
                WriteString(Convert.ToString(entry.Key, numberFormat) ?? "");
                Append(':');
                WriteObject(entry.Value);
            }
            Close('}');
        }

        private void WriteItems(IEnumerable items)
        {
            Open('[');
            // A sequence does not tell its length beforehand, so the comma goes in front of each
            // item but the first.
            var isFirst = true;
            foreach (var item in items)
            {
                if (!isFirst) Append(',');
                isFirst = false;
                WriteObject(item);
            }
            Close(']');
        }

        private void Open(char bracket)
        {
            // Also ends the recursion for a collection that contains itself. The parser opens up
            // to MaxDepth levels too, so the nesting written here can be read back.
            if (++depth > MaxDepth) throw Invalid($"nested deeper than {MaxDepth} levels.");
            Append(bracket);
        }

        private void Close(char bracket)
        {
            depth--;
            Append(bracket);
        }

        private void WriteNumber(long number)
        {
            // Room comes first, since TryFormat writes nothing into a span that is too short. The
            // longest long takes 20 characters.
            Reserve(LongestNumber);
            number.TryFormat(builder.AsSpan(length), out var written, default, numberFormat);
            length += written;
        }

        private void WriteReal(double number)
        {
            // Must stand before the span is taken, because growing replaces the buffer.
            Reserve(LongestNumber);
            length += FormatNumber(number, builder.AsSpan(length));
        }

        /// <summary>
        /// Copies the stretches between special characters whole. For a"b it appends a, then the
        /// escaped quote, then b as the rest.
        /// </summary>
        private void WriteString(string text)
        {
            Append('"');
            var rest = text.AsSpan();
            while (true)
            {
                var special = toUnicodeString ? rest.IndexOfAnyExcept(Plain) : rest.IndexOfAny(Escaped);
                if (special < 0) break;
                Append(rest[..special]);
                WriteEscape(rest[special]);
                rest = rest[(special + 1)..];
            }
            Append(rest);
            Append('"');
        }

        private void WriteEscape(char c)
        {
            var letter = c switch
            {
                '\b' => 'b',
                '\t' => 't',
                '\n' => 'n',
                '\f' => 'f',
                '\r' => 'r',
                '"' or '\\' => c,
                _ => 'u',
            };
            Append('\\');
            Append(letter);
            // The short escapes end here. The others get exactly four hex digits, enough for any
            // char, and a surrogate pair becomes two escapes.
            if (letter != 'u') return;
            Reserve(4);
            ((int)c).TryFormat(builder.AsSpan(length), out var written, "x4", numberFormat);
            length += written;
        }

        private void Append(char c)
        {
            Reserve(1);
            builder[length++] = c;
        }

        private void Append(ReadOnlySpan<char> text)
        {
            Reserve(text.Length);
            text.CopyTo(builder.AsSpan(length));
            length += text.Length;
        }

        private void Reserve(int more)
        {
            if (length + more > builder.Length) Grow(more);
        }

        private void Grow(int more)
        {
            // Doubling keeps repeated copying rare, and the second figure covers one long text:
            // with 10 characters in a buffer of 1024, adding 5000 asks for 5010.
            var larger = ArrayPool<char>.Shared.Rent(Math.Max(builder.Length * 2, length + more));
            builder.AsSpan(0, length).CopyTo(larger);
            ArrayPool<char>.Shared.Return(builder);
            builder = larger;
        }
    }
}
