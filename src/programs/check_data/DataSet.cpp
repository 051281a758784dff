#include "programs/check_data/DataSet.h"

#include <algorithm>
#include <cmath>
#include <iostream>

#include "core/DataFiles.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "core/rules/DataRules.h"
#include "platform/Files.h"

namespace {

DataSet::Names CollectNames(const std::vector<XmlElement>& rows) {
    DataSet::Names names;
    for (const XmlElement& row : rows) names.insert(XmlHelper::GetAttrString(row.Attribute("name")));
    return names;
}

}  // namespace

DataSet::DataSet(const std::string& name) : fileName(name), path(DataFiles::GetPath(name, folder)) {
    const auto text = Files::Read(path);
    if (!text) Complain(path, 1, "the file can't be read");
    document = XmlDocument(text.value_or("<data/>"));
}

void DataSet::ApplyRules() {
    for (const auto& faults : {DataRules::FindMissing(fileName, document), DataRules::Limit(document)})
        for (const DataFault& fault : faults) Complain(path, fault.line, fault.what);
}

std::vector<XmlElement> DataSet::Rows(const char* list, const char* element) const {
    return document.Root().FirstChild(list).Children(element);
}

DataSet::Names DataSet::GetNames(const char* list, const char* element) const {
    return CollectNames(Rows(list, element));
}

DataSet::Names DataSet::GetNames(const char* element) const {
    return CollectNames(Rows(element));
}

DataSet::Names DataSet::NeedNames(const std::vector<XmlElement>& rows) const {
    Names names;
    for (const XmlElement& row : rows) {
        const std::string name = NeedText(row, "name");
        if (!names.insert(name).second) Complain(row, "\"" + name + "\" stands here a second time");
    }
    return names;
}

std::string DataSet::NeedText(const XmlElement& row, const char* attribute) const {
    const std::string text = XmlHelper::GetAttrString(row.Attribute(attribute));
    if (text.empty()) Complain(row, std::string(attribute) + " is missing");
    return text;
}

double DataSet::NeedNumber(const XmlElement& row, const char* attribute) const {
    return NeedNumbers(row, attribute, 1).front();
}

std::vector<double> DataSet::NeedNumbers(const XmlElement& row, const char* attribute, size_t count) const {
    const std::string text = NeedText(row, attribute);
    std::vector<double> numbers;
    std::ranges::transform(Utils::Split(text), std::back_inserter(numbers), TextToNumber);
    const bool isRight = numbers.size() == count &&
                         std::ranges::none_of(numbers, [](double number) { return std::isnan(number); });
    if (!isRight && !text.empty())
        Complain(row, std::string(attribute) + "=\"" + text + "\" must be " + std::to_string(count) +
                          (count == 1 ? " number" : " numbers"));
    numbers.resize(count);
    return numbers;
}

void DataSet::AllowNumbers(const XmlElement& row, const char* attribute, size_t count) const {
    if (row.Attribute(attribute)) NeedNumbers(row, attribute, count);
}

void DataSet::NeedOneOf(const XmlElement& row, const char* attribute, const Names& names,
                        const char* kind) const {
    const std::string name = NeedText(row, attribute);
    if (!name.empty() && !names.contains(name))
        Complain(row, "there is no " + std::string(kind) + " \"" + name + "\"");
}

void DataSet::AllowOneOf(const XmlElement& row, const char* attribute, const Names& names,
                         const char* kind) const {
    if (!row.Attribute(attribute).value_or("").empty()) NeedOneOf(row, attribute, names, kind);
}

void DataSet::Complain(const std::string& file, int line, const std::string& what) {
    static std::set<std::string> heard;
    const std::string complaint = file + ":" + std::to_string(line) + ": error: " + what;
    if (!heard.insert(complaint).second) return;
    std::cerr << complaint << '\n';
    ++complaints;
}
