using System.Text;
using System.Text.RegularExpressions;

namespace VantoVectorGraphics;

/// <summary>Reads the little of CSS that drawings use: simple selectors and declarations.</summary>
internal static partial class SVGStyleSheetUtils
{
    /// <summary>Reads the rules of a style element; rules for the same selector are merged.</summary>
    public static SVGStyleSheet Parse(string cssText)
    {
        var (tokens, result, rule) = (new Queue<string>(Tokenize(cssText)), new SVGStyleSheet(), new SVGStyleSheet());
        while (tokens.Count > 0)
        {
            ParseSelector(tokens, rule);
            foreach (var selector in rule.selectors)
            {
                if (result.TryGet(selector, out var earlier)) CombineProperties(earlier, rule[selector]);
                else result[selector] = rule[selector];
            }

            rule.Clear();
        }

        return result;
    }

    /// <summary>Reads the declarations of a "style" attribute.</summary>
    public static SVGPropertySheet ParseInline(string cssText)
    {
        var properties = new SVGPropertySheet();
        ParseProperties(new Queue<string>(Tokenize(cssText)), properties);
        return properties;
    }

    /// <summary>Cuts a text into words and single separators, without its comments and white space.</summary>
    public static List<string> Tokenize(string cssText)
    {
        var (text, tokens) = (Comments().Replace(cssText, ""), new List<string>());
        var wordStart = 0;
        for (var i = 0; i <= text.Length; i++)
        {
            if (i < text.Length && !IsSeparator(text[i])) continue;
            if (i > wordStart) tokens.Add(text[wordStart..i]);
            if (i < text.Length && !IsWhitespace(text[i])) tokens.Add(text[i].ToString());
            wordStart = i + 1;
        }

        return tokens;
    }

    private static void ParseSelector(Queue<string> tokens, SVGStyleSheet sheet)
    {
        List<string> selectors = [PopToken(tokens)];
        while (PopIf(tokens, ",")) selectors.Add(PopToken(tokens));

        var properties = new SVGPropertySheet();
        Expect(tokens, "{", "Invalid CSS selector opening bracket");
        ParseProperties(tokens, properties);
        Expect(tokens, "}", "Invalid CSS selector closing bracket");
        if ((long)selectors.Count * properties.Count > SVGLimits.RuleSize) throw new FormatException("A CSS rule is too large");
        foreach (var selector in selectors) sheet[selector] = CopyProperties(properties);
    }

    private static void ParseProperties(Queue<string> tokens, SVGPropertySheet props)
    {
        while (PeekToken(tokens) is not ("}" or ""))
        {
            if (PopIf(tokens, ";")) continue;
            ParseProperty(tokens, out var name, out var value);
            props[name] = value;
        }
    }

    private static void ParseProperty(Queue<string> tokens, out string name, out string value)
    {
        name = PopToken(tokens);
        Expect(tokens, ":", "Invalid CSS property separator");

        var text = new StringBuilder();
        while (PeekToken(tokens) is not (";" or "}" or "") and var next)
        {
            if (next is "(" or ")") text.Append(ParseParenValue(tokens));
            else text.Append(text.Length > 0 ? " " : "").Append(PopToken(tokens));
        }

        value = text.ToString();
    }

    private static string ParseParenValue(Queue<string> tokens)
    {
        if (!PopIf(tokens, "(")) throw new FormatException("Invaid CSS value opening");

        var text = new StringBuilder("(");
        for (var depth = 1; depth > 0;)
        {
            var token = PopToken(tokens);
            if (token == "") throw new FormatException("Invaid CSS value closing");
            depth += token switch { "(" => 1, ")" => -1, _ => 0 };
            text.Append(IsSeparator(text[^1]) || IsSeparator(token[0]) ? "" : " ").Append(token);
        }

        return text.ToString();
    }

    private static void CombineProperties(SVGPropertySheet first, SVGPropertySheet second)
    {
        foreach (var (name, value) in second) first[name] = value;
    }

    private static SVGPropertySheet CopyProperties(SVGPropertySheet props)
    {
        var copy = new SVGPropertySheet();
        CombineProperties(copy, props);
        return copy;
    }

    private static string PeekToken(Queue<string> tokens) => tokens.TryPeek(out var token) ? token : "";

    private static string PopToken(Queue<string> tokens) => tokens.TryDequeue(out var token) ? token : "";

    private static bool PopIf(Queue<string> tokens, string token) => PeekToken(tokens) == token && tokens.TryDequeue(out _);

    private static void Expect(Queue<string> tokens, string token, string complaint)
    {
        if (!PopIf(tokens, token)) throw new FormatException($"{complaint}: \"{PeekToken(tokens)}\"");
    }

    private static bool IsSeparator(char ch) => IsWhitespace(ch) || ch is '(' or ')' or ':' or ';' or '{' or '}' or ',';

    // Line breaks count as white space on every system, so that a document reads the same on all of them.
    private static bool IsWhitespace(char ch) => ch is ' ' or '\t' or '\n' or '\r';

    // A comment that never closes takes the rest of the text, which also keeps the search linear.
    [GeneratedRegex(@"/\*.*?(?:\*/|\z)|<!--.*?(?:-->|\z)", RegexOptions.Singleline)]
    private static partial Regex Comments();
}
