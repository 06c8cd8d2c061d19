/*
 * Checks at compile time what calls with a trailing params array hand over, since the compiler
 * itself accepts any object there. When a compilation starts, two tables are built: from message
 * ids to the methods marked as hearing them, and from panel names to the method that shows the
 * panel. Check then looks at each invocation: Loss reports ids that reach nobody, otherwise
 * Receiver finds the method in the tables and Complaint compares the values with its parameters. A
 * call gets one diagnostic at most.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace BrassKey.Analyzers;

/// <summary>Holds whoever sends a numbered message, or shows a panel, to the parameters of the method that takes it.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class MessageAnalyzer : DiagnosticAnalyzer
{
    /// <summary>
    /// These names are looked up as text, so renaming or moving the types means changing them here
    /// too.
    /// </summary>
    private const string Mark = "BrassKey.Game.Frame.Bases.HearsAttribute";
    private const string ShownMark = "BrassKey.Game.Frame.Bases.ShownAttribute";
    private const string Panel = "BrassKey.Game.Frame.Panels.UIPanelBase";

    /// <summary>
    /// The places are filled with the receiver, its parameters and the complaint.
    /// </summary>
    private static readonly DiagnosticDescriptor Wrong = new(
        "BK0001", "A message carries what its receiver takes", "{0} takes ({1}): {2}", "Messages", DiagnosticSeverity.Error, isEnabledByDefault: true);

    private static readonly DiagnosticDescriptor Lost = new(
        "BK0002", "A message reaches somebody", "{0}", "Messages", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [Wrong, Lost];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        // Calls are checked in parallel. The tables are filled before that and only read
        // afterwards, so they need no lock.
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(start =>
        {
            // A compilation that doesn't know the attribute has no messages to check.
            if (start.Compilation.GetTypeByMetadataName(Mark) is not { } mark) return;
            var answers = new Dictionary<(ITypeSymbol, object), IMethodSymbol>();
            Collect(start.Compilation.Assembly.GlobalNamespace, mark, answers);
            var shown = start.Compilation.GetTypeByMetadataName(ShownMark);
            // Keyed by simple name, because callers name a panel by a string. ToDictionary and
            // First throw unless these names are unique and each panel has a marked method in its
            // line; the one nearest to the panel itself wins.
            var panels = start.Compilation.GetSymbolsWithName(name => name.EndsWith("Panel"), SymbolFilter.Type)
                .OfType<INamedTypeSymbol>()
                .Where(type => Line(type).Any(level => level.ToDisplayString() == Panel))
                .ToDictionary(type => type.Name, type => Line(type).SelectMany(level => level.GetMembers().OfType<IMethodSymbol>()).First(method => IsMarked(method, shown)));
            start.RegisterOperationAction(call => Check(call, answers, panels), OperationKind.Invocation);
        });
    }

    /// <summary>
    /// Walks namespaces and nested types. A method with several marks is entered once for each; if
    /// two methods bear the same id, the one visited later stays.
    /// </summary>
    private static void Collect(INamespaceOrTypeSymbol place, INamedTypeSymbol mark, Dictionary<(ITypeSymbol, object), IMethodSymbol> answers)
    {
        foreach (var member in place.GetMembers())
        {
            if (member is INamespaceOrTypeSymbol inner) Collect(inner, mark, answers);
            if (member is not IMethodSymbol method) continue;
            foreach (var message in method.GetAttributes().Where(item => SymbolEqualityComparer.Default.Equals(item.AttributeClass, mark)))
            {
                var id = message.ConstructorArguments[0];
                // The constant is a boxed number and compares by value, so the type must be in the
                // key: the first members of two enums would otherwise be the same.
                if (id is { Type: { } type, Value: { } value }) answers[(type, value)] = method;
            }
        }
    }

    /// <summary>A type and those that it comes from.</summary>
    private static IEnumerable<INamedTypeSymbol> Line(INamedTypeSymbol type)
    {
        for (var level = type; level is not null; level = level.BaseType) yield return level;
    }

    private static bool IsMarked(IMethodSymbol method, INamedTypeSymbol? mark) =>
        method.GetAttributes().Any(item => SymbolEqualityComparer.Default.Equals(item.AttributeClass, mark));

    private static void Check(
        OperationAnalysisContext context, Dictionary<(ITypeSymbol, object), IMethodSymbol> answers, Dictionary<string, IMethodSymbol> panels)
    {
        var sent = ((IInvocationOperation)context.Operation).Arguments;
        // Only calls that end in a params argument are of interest; the argument before it names
        // the message or panel.
        if (sent.Length < 2 || sent[sent.Length - 1] is not { Parameter.IsParams: true } last) return;
        if (Loss(context, sent, answers) is { } loss)
        {
            context.ReportDiagnostic(Diagnostic.Create(Lost, context.Operation.Syntax.GetLocation(), loss));
            return;
        }

        var (receiver, answer) = Receiver(Plain(sent[sent.Length - 2].Value), answers, panels);
        // An id held in a variable, or a name that is no known panel, can't be resolved here and
        // passes without a report.
        if (answer is null) return;
        if (Complaint(context, last, answer.Parameters) is not { } complaint) return;
        var carried = string.Join(", ", answer.Parameters.Select(item => $"{item.Type.ToDisplayString(SymbolDisplayFormat.MinimallyQualifiedFormat)} {item.Name}"));
        context.ReportDiagnostic(Diagnostic.Create(Wrong, context.Operation.Syntax.GetLocation(), receiver, carried, complaint));
    }

    /// <summary>Why a message to a panel goes nowhere. Its id is called like the panel.</summary>
    private static string? Loss(OperationAnalysisContext context, ImmutableArray<IArgumentOperation> sent, Dictionary<(ITypeSymbol, object), IMethodSymbol> answers)
    {
        var id = sent[sent.Length - 2];
        // Judges only enum constants written straight into a parameter of type System.Enum.
        if (id.Parameter?.Type.SpecialType != SpecialType.System_Enum || Plain(id.Value) is not IFieldReferenceOperation { Field: { HasConstantValue: true } field }) return null;
        var type = field.ContainingType;
        // Only this assembly was searched for marks, so nothing can be said about the enums of
        // another.
        if (!SymbolEqualityComparer.Default.Equals(type.ContainingAssembly, context.Compilation.Assembly)) return null;
        // With a constant panel name before the id, the enum must match it: "ShopPanel" goes with
        // ShopPanelMessage, and BarMessage.Open is reported.
        if (sent.Length > 2 && sent[sent.Length - 3].Value.ConstantValue is { HasValue: true, Value: string panel } && type.Name != $"{panel}Message")
            return $"{panel} hears no {type.Name}";
        return answers.ContainsKey((type, field.ConstantValue!)) ? null : $"Nobody hears {type.Name}.{field.Name}: mark the method that answers it with [Hears({type.Name}.{field.Name})]";
    }

    private static (string Name, IMethodSymbol? Answer) Receiver(
        IOperation named, Dictionary<(ITypeSymbol, object), IMethodSymbol> answers, Dictionary<string, IMethodSymbol> panels)
    {
        // Covers enum constants; the line after it covers constant strings that name a panel.
        if (named is IFieldReferenceOperation { Field: { HasConstantValue: true, ContainingType: { TypeKind: TypeKind.Enum } type } field })
            return ($"{type.Name}.{field.Name}", answers.TryGetValue((type, field.ConstantValue!), out var answer) ? answer : null);
        return named.ConstantValue is { HasValue: true, Value: string panel } && panels.TryGetValue(panel, out var shown) ? (panel, shown) : (string.Empty, null);
    }

    private static string? Complaint(OperationAnalysisContext context, IArgumentOperation last, ImmutableArray<IParameterSymbol> wanted)
    {
        // An array passed as such hides its elements, so only values listed one by one are
        // accepted.
        if (last.ArgumentKind != ArgumentKind.ParamArray || last.Value is not IArrayCreationOperation { Initializer.ElementValues: var values })
            return "name the values, so that they can be checked";
        if (values.Length > wanted.Length) return $"{values.Length} values are too many";
        for (var i = 0; i < wanted.Length; i++)
        {
            // For (int id, string name = "") one value is enough, while none gives "id is
            // missing".
            if (i >= values.Length)
            {
                if (wanted[i].HasExplicitDefaultValue) continue;
                return $"{wanted[i].Name} is missing";
            }

            // Each value is boxed to object for the array. Without taking that off, all would have
            // the type object; an enum cast to int is likewise judged as the enum.
            var value = Plain(values[i]);
            if (value.Type is not { } given) continue;
            var conversion = context.Compilation.ClassifyCommonConversion(given, wanted[i].Type);
            // Stricter than C#: an int for a long is refused, because a boxed int can't be unboxed
            // as a long. A derived class for its base passes, and so does an int for int?.
            if (!conversion.IsIdentity && !(conversion is { IsReference: true, IsImplicit: true }) && !conversion.IsNullable)
                return $"{wanted[i].Name} can't be a {given.Name}";
            // Asks the compiler's null analysis at this very place, so a variable tested for null
            // before the call passes.
            if (wanted[i].NullableAnnotation == NullableAnnotation.NotAnnotated
                && context.Operation.SemanticModel!.GetTypeInfo(value.Syntax).Nullability.FlowState == NullableFlowState.MaybeNull)
                return $"{wanted[i].Name} may be null here";
        }

        return null;
    }

    /// <summary>The value before it was boxed or made a number.</summary>
    private static IOperation Plain(IOperation value) => value is IConversionOperation { IsImplicit: true } or IConversionOperation { Type.SpecialType: SpecialType.System_Int32 }
        ? Plain(((IConversionOperation)value).Operand)
        : value;
}
