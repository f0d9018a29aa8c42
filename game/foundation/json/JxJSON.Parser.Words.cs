using System.Globalization;
using System.Text;

namespace Velvet.Foundation;

public static partial class JxJSON
{
    /// <summary>Keys, texts, numbers and comments.</summary>
    private ref partial struct Parser
    {
        private ReadOnlySpan<char> ReadWord()
        {
            var rest = json[position..];
            var length = rest.IndexOfAny(WordBreak);
            var word = length < 0 ? rest : rest[..length];
            position += word.Length;
            return word;
        }

        /// <summary>
        /// Stops in front of the line break, which NextToken then skips as white space.
        /// </summary>
        private void SkipComment()
        {
            var length = json[position..].IndexOfAny(LineBreak);
            position = length < 0 ? json.Length : position + length;
        }

        /// <summary>
        /// A point or a form such as 1E+15 makes a double, anything else must be a long: -5 is read
        /// as one, while 1e5 throws a FormatException.
        /// </summary>
        private RawValue ReadNumber()
        {
            if (ReadPlainWhole(out var whole)) return new RawValue(whole);
            var word = ReadWord();
            return word.Contains('.') || IsWrittenWithoutPoint(word)
                ? new RawValue(ReadDouble(word))
                : new RawValue(long.Parse(word, NumberStyles.Integer, numberFormat));
        }

        /// <summary>Most numbers of a table are short and whole; everything else goes the way of the words.</summary>
        private bool ReadPlainWhole(out long number)
        {
            var at = position;
            number = 0;
            while ((uint)at < (uint)json.Length && json[at] is >= '0' and <= '9') number = number * 10 + (json[at++] - '0');
            // Eighteen digits fit in a long for certain; more are left to long.Parse, which
            // notices overflow. 12.5 stops at the point, which is no word break, and position
            // stays put for ReadWord.
            if (at - position is 0 or > 18 || at == json.Length || !WordBreak.Contains(json[at])) return false;
            position = at;
            return true;
        }

        private string ReadString()
        {
            var rest = json[++position..];
            var length = rest.IndexOfAny('"', '\\');
            // The position is already behind the opening quote, where ReadEscapedString starts
            // over.
            if (length < 0 || rest[length] == '\\') return ReadEscapedString();
            position += length + 1;
            return new string(rest[..length]);
        }

        /// <summary>Reads a key. The rows of a table repeat theirs, so those that were met before are not made anew.</summary>
        private string ReadKey()
        {
            // Tokens such as ] are already consumed and may have been the last character; the
            // slice below would then be out of range.
            if (position == json.Length) return "";
            var rest = json[(position + 1)..];
            var length = rest.IndexOfAny('"', '\\');
            // An empty key has no first or last character for the slot below.
            if (length <= 0 || rest[length] == '\\') return ReadString();
            position += length + 2;
            var key = rest[..length];
            // For "id" the slot is (2 * 31 + 105 * 7 + 100) % 256 = 129. Keys that collide replace
            // each other, which costs a new string but never gives a wrong key.
            ref var known = ref knownKeys[(key.Length * 31 + key[0] * 7 + key[^1]) % KeptKeys];
            if (known == null || !key.SequenceEqual(known)) known = new string(key);
            return known;
        }

        /// <summary>
        /// Copies the stretches between escapes into a builder shared by all strings of this
        /// parser. Without a closing quote the text runs to the end of the JSON.
        /// </summary>
        private string ReadEscapedString()
        {
            var text = (strBuff ??= new StringBuilder()).Clear();
            while (position < json.Length)
            {
                var rest = json[position..];
                var length = rest.IndexOfAny('"', '\\');
                if (length < 0)
                {
                    text.Append(rest);
                    position = json.Length;
                    break;
                }
                text.Append(rest[..length]);
                position += length + 1;
                // A backslash at the very end has nothing after it for ReadEscape to read.
                if (rest[length] == '"' || position == json.Length) break;
                ReadEscape(text);
            }
            return text.ToString();
        }

        private void ReadEscape(StringBuilder text)
        {
            var escape = json[position++];
            switch (escape)
            {
                case '"' or '/' or '\\': text.Append(escape); break;
                case 'b': text.Append('\b'); break;
                case 'f': text.Append('\f'); break;
                case 'n': text.Append('\n'); break;
                case 'r': text.Append('\r'); break;
                case 't': text.Append('\t'); break;
                case 'u':
                    var digits = json.Slice(position, Math.Min(4, json.Length - position));
                    if (digits.Length < 4) throw new FormatException("A \\u escape runs past the end of the JSON text.");
                    text.Append((char)ushort.Parse(digits, NumberStyles.AllowHexSpecifier, numberFormat));
                    position += 4;
                    break;
            }
        }
    }
}
