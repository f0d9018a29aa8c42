/*
 * Keeps a fixed table of fourteen languages, each a tuple of code, name in its own script and
 * sample sentence. The samples all say much the same thing and carry two colour spans, pink for
 * the fruit and violet for the parade, so one glance compares markup across Latin, Cyrillic, Asian
 * and right-to-left Arabic text.
 */
namespace Velvet.Desktop.Gallery;

/// <summary>The languages of the game, each with its code, its own name and a sentence to look at.</summary>
internal static class Languages
{
    /// <summary>
    /// The colour tags are part of the strings, so a label has to read rich text or it shows them
    /// as letters. A new entry should keep both spans and close the first before the second opens,
    /// as word order differs between languages but the two colours keep their meaning.
    /// </summary>
    public static readonly (string Code, string Name, string Sample)[] All =
    [
        ("en", "English", "Match the <color=#D8387C>fruits</color> and dress up for the <color=#8349BD>parade</color>!"),
        ("vi", "Tiếng Việt", "Ghép <color=#D8387C>trái cây</color> và chọn trang phục cho <color=#8349BD>lễ diễu hành</color>!"),
        ("fr", "Français", "Associe les <color=#D8387C>fruits</color> et fais-toi belle pour la <color=#8349BD>parade</color> !"),
        ("ja", "日本語", "<color=#D8387C>フルーツ</color>をそろえて、<color=#8349BD>パレード</color>のドレスを選ぼう！"),
        ("ko", "한국어", "<color=#D8387C>과일</color>을 맞추고 <color=#8349BD>퍼레이드</color> 의상을 골라 보세요!"),
        ("zh", "中文", "消除<color=#D8387C>水果</color>，为<color=#8349BD>游行</color>换上漂亮的衣裳！"),
        ("nl", "Nederlands", "Combineer het <color=#D8387C>fruit</color> en kleed je aan voor de <color=#8349BD>parade</color>!"),
        ("de", "Deutsch", "Kombiniere <color=#D8387C>Früchte</color> und mach dich schick für die <color=#8349BD>Parade</color>!"),
        ("it", "Italiano", "Abbina la <color=#D8387C>frutta</color> e vestiti per la <color=#8349BD>parata</color>!"),
        ("pt", "Português", "Combine as <color=#D8387C>frutas</color> e vista-se para o <color=#8349BD>desfile</color>!"),
        ("ru", "Русский", "Собирай <color=#D8387C>фрукты</color> и наряжайся на <color=#8349BD>парад</color>!"),
        ("es", "Español", "¡Combina <color=#D8387C>frutas</color> y vístete para el <color=#8349BD>desfile</color>!"),
        ("id", "Bahasa Indonesia", "Cocokkan <color=#D8387C>buah</color> dan berdandanlah untuk <color=#8349BD>parade</color>!"),
        ("ar", "العربية", "اجمع <color=#D8387C>الفواكه</color> وتأنّق من أجل <color=#8349BD>الموكب</color>!"),
    ];
}
